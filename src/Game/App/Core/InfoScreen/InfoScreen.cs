using App.Core.UI.Utility;

namespace App.Core.InfoScreen;

/// <summary>A title and a few illustrated steps.</summary>
public sealed partial class InfoScreen : WindowView
{
    private sealed record InfoScreenStepView(Node Node, Panel Frame, Text Description);

    /// <summary>Steps beyond those that the screen has room for are not shown.</summary>
    public void UpdateInterface(InfoScreenDto config, IconController icons)
    {
        m_Title.Content = LocalizeStub.Localize(config.Title);
        for (var i = 0; i < m_Steps.Length; i++) Show(m_Steps[i], config.Steps.ElementAtOrDefault(i), icons);
    }

    private static void Show(InfoScreenStepView place, InfoStepDto? step, IconController icons)
    {
        place.Node.SetActive(step != null);
        if (step == null) return;
        place.Description.Content = LocalizeStub.Localize(step.Text);
        place.Frame.Picture = icons.LoadSprite(step.IconName);
    }
}

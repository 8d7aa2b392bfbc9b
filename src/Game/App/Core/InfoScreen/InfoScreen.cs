using App.Core.UI.Utility;

namespace App.Core.InfoScreen;

/// <summary>A title and a few illustrated steps.</summary>
public sealed partial class InfoScreen : WindowView
{
    private sealed record Step(Node Node, Panel Frame, Text Description);

    /// <summary>Steps beyond those that the screen has room for are not shown.</summary>
    public void UpdateInterface(InfoScreenDto config, IconController icons)
    {
        m_Title.Content = LocalizeStub.Localize(config.Title);
        for (var i = 0; i < m_Steps.Length; i++)
        {
            var isUsed = i < config.Steps.Length;
            m_Steps[i].Node.SetActive(isUsed);
            if (!isUsed) continue;
            m_Steps[i].Description.Content = LocalizeStub.Localize(config.Steps[i].Text);
            m_Steps[i].Frame.Picture = icons.LoadSprite(config.Steps[i].IconName);
        }
    }
}

using App.Core.Businesses;
using App.Core.UI;

namespace App.Core.SkipIt;

/// <summary>Tells that free tickets have come.</summary>
public sealed partial class SkipItFreeWindow : WindowView
{
    private BusinessSliderPanelAnimationController m_Animation = null!;

    public override Button BackButton => m_Accept;

    public void Init()
    {
        m_Animation = new BusinessSliderPanelAnimationController(Frame);
        m_Accept.OnClick.ReplaceAll(SlideOut);
        m_Prize.Content = TranslationManager.Format("skipit/prize", "skipit", SkipItCurrencyController.FreeTickets);
    }

    public void AfterOpen() => m_Animation.ShowPanel(() => m_Accept.Interactable = true);

    private void SlideOut()
    {
        m_Accept.Interactable = false;
        Celebration.LargeWithTickets(m_Prize.Node);
        m_Animation.HidePanel(Close);
    }

    protected override void OnDestroyed() => m_Animation?.OnDestroy();
}

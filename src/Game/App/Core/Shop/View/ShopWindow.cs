using App.Core.Offers;
using App.Core.SecondNotifier;
using App.Core.UI;

namespace App.Core.Shop;

/// <summary>The shop: a page with offers and tickets, and one for raids.</summary>
public sealed partial class ShopWindow : WindowView
{
    public IReadOnlyList<ShopModuleView> Modules => [m_Tickets, RaidPage.Lawsuits];

    public void Init()
    {
        for (var i = 0; i < m_Toggles.Length; i++)
        {
            var page = m_Pages[i];
            m_Toggles[i].OnChanged.Add(page.SetActive);
            m_Toggles[i].OnChanged.Add(_ => MarkPages());
        }
        SetPage(0);
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<SecondPassedSignal>(this, MarkPages);
    protected override void OnEnabled() => MarkPages();
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);

    /// <summary>On the page that is not open, something may be given away.</summary>
    private void MarkPages()
    {
        for (var i = 0; i < m_Badges.Length; i++) m_Badges[i].TrySetAvailableAlertStatus(!m_Toggles[i].IsOn && HasGifts(i), 0);
    }

    private bool HasGifts(int page) => ApplicationContext.GetContext() is { } game
        && (game.GetBean<ProductsController>().IsAnyFree(Modules[page].ProductType) || page == 0 && game.GetBean<OfferSystemController>().HasGift);

    /// <summary>The first, unless there is nothing to take there, but on the second.</summary>
    public int PageOfGifts => m_PageTabs.ActiveSelf && !HasGifts(0) && HasGifts(1) ? 1 : 0;

    public void SetPage(int page)
    {
        page = Math.Clamp(page, 0, m_Toggles.Length - 1);
        m_Toggles[page].IsOn = true;
    }

    /// <summary>Without raids there is only one page.</summary>
    public void SetActiveRaidShop(bool isActive)
    {
        m_PageTabs.SetActive(isActive);
        SetPage(0);
    }

    public void ShowExpansionInfo() => m_ExpansionInfo.ShowPanel();

    public override bool TryGoBack()
    {
        var open = Array.Find<SlidingSheet>([m_TicketsInfo, m_ExpansionInfo], sheet => sheet.IsShown);
        open?.HidePanel();
        return open != null;
    }
}

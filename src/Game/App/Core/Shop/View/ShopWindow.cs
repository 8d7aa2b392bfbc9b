using App.Core.UI;

namespace App.Core.Shop;

/// <summary>The shop: a page with offers and tickets, and one for raids.</summary>
public sealed partial class ShopWindow : WindowView
{
    public IReadOnlyList<ShopModuleView> Modules => [m_Tickets, RaidPage.Lawsuits];

    public void Init()
    {
        for (var i = 0; i < m_Toggles.Length; i++) m_Toggles[i].OnChanged.Add(m_Pages[i].SetActive);
        SetPage(0);
    }

    public void SetPage(int page)
    {
        page = Math.Clamp(page, 0, m_Toggles.Length - 1);
        m_Toggles[page].IsOn = true;
    }

    /// <summary>Hides the page of raids, and the way to it.</summary>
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

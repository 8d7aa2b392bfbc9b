using System.Numerics;
using App.Core.Currency;
using App.Core.Raid;

namespace App.Core.Investments.Estates;

/// <summary>The real estate tab: the rent of all estates, and a panel for each country.</summary>
public sealed partial class EstateView : Component
{
    private readonly Dictionary<string, EstateCountryPanel> m_Countries = [];
    private IReadOnlyList<Sprite?> m_Houses = [];

    public void Init(IReadOnlyList<EstateViewInfo> countries)
    {
        foreach (var country in countries)
        {
            m_Countries[country.Country.Name] = m_Panels.Add(new EstateCountryPanel(country.Country));
            UpdatePanel(country);
        }
    }

    public EstateCountryPanel GetPanel(string country) => m_Countries[country];
    public void SetAvailableAlertStatus(string country, int count) => m_Countries[country].AlertBadge.TrySetAvailableAlertStatus(count > 0, 0);
    public void AfterOpen() => m_Scroll.NormalizedPosition = new Vector2(0, 1);

    public void UpdatePanel(EstateViewInfo info) => m_Countries[info.Country.Name].UpdateInterface(info);

    public void OnUpdateIncome(BigInteger income) => m_Income.ShowSum(income, Look.Figure.Size);

    /// <summary>Draws the best houses of the player; in place of none, two that are for sale.</summary>
    public void ShowHouses(IReadOnlyList<Sprite?> houses)
    {
        m_Houses = houses.Count > 0 ? houses : [AssetCatalog.Picture("icon_estate_rome"), AssetCatalog.Picture("icon_estate_bologna")];
        ShowTotal();
    }

    public void UpdateRaidInfo(RaidInfo? raidInfo) => m_RaidPanel.UpdateRaidInfo(raidInfo);
}

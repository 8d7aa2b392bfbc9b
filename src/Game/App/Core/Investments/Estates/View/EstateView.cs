using System.Numerics;
using App.Core.Currency;
using App.Core.Raid;

namespace App.Core.Investments.Estates;

/// The real estate tab: the rent of all estates, and a panel for each country.
public sealed partial class EstateView : Component
{
    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private readonly Dictionary<string, EstateCountryPanel> m_Countries = [];

    public void Init(IReadOnlyList<EstateViewInfo> countries)
    {
        foreach (var country in countries)
        {
            var panel = m_Countries[country.Country.Name] = m_Panels.Add(new EstateCountryPanel(country.Country));
            panel.UpdateInterface(country);
        }
    }

    public EstateCountryPanel GetPanel(string country) => m_Countries[country];
    public void UpdatePanel(EstateViewInfo info) => m_Countries[info.Country.Name].UpdateInterface(info);
    public void SetAvailableAlertStatus(string country, int count) => m_Countries[country].AlertBadge.TrySetAvailableAlertStatus(count > 0, 0);
    public void AfterOpen() => m_Scroll.NormalizedPosition = new Vector2(0, 1);

    public void OnUpdateIncome(BigInteger income)
    {
        m_Income.ShowSum(m_Formatter.Format(income), FigureSize);
        UpdateRaidTimer();
    }

    public void UpdateRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidPanel.UpdateRaidInfo(raidInfo);
        UpdateRaidTimer();
    }

    public void UpdateRaidTimer()
    {
        m_RaidPanel.UpdateRaidTimer();
        m_Income.Color = m_RaidPanel.IsIncomeLocked ? Look.Red : Look.Text;
        m_Total.Fill = m_RaidPanel.IsIncomeLocked ? Look.CardFill : s_Shining;
    }
}

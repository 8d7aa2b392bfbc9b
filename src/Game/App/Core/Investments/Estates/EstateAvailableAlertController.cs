using App.Core.Alerts;
using App.Core.Currency;

namespace App.Core.Investments.Estates;

/// <summary>Marks the owned estates on which the player can build something now, in the tab and in the windows.</summary>
public sealed class EstateAvailableAlertController(
    SoftCurrencyController money, IReadOnlyCollection<EstateInfo> estates, IReadOnlyCollection<EstateViewInfo> countries,
    EstateView view, EstatesWindow window, EstateSellWindow sellWindow) : IAvailableAlertController
{
    private List<EstateAvailableAlertConfig> m_EstateAvailableAlertConfigs = [];

    public int GetAvailableAlertCount()
    {
        m_EstateAvailableAlertConfigs = [.. from estate in estates
                                            where estate.IsOwned
                                            let upgrades = estate.Upgrades.Where(upgrade => !upgrade.IsPurchased && money.IsEnough(upgrade.Price))
                                                .Select(upgrade => upgrade.Upgrade.Id).ToHashSet()
                                            where upgrades.Count > 0
                                            select new EstateAvailableAlertConfig(estate, upgrades)];
        foreach (var country in countries)
            view.SetAvailableAlertStatus(country.Country.Name,
                m_EstateAvailableAlertConfigs.Where(config => config.EstateInfo.Country == country.Country).Sum(config => config.AvailableUpgradeIds.Count));
        return m_EstateAvailableAlertConfigs.Count;
    }

    public void UpdateWindowAvailableAlerts(bool isForceOpen)
    {
        if (isForceOpen || window.IsActive) window.SetAvailableAlertStatuses(m_EstateAvailableAlertConfigs);
    }

    public void UpdateSellWindowAvailableAlerts(bool isForceOpen)
    {
        if (isForceOpen || sellWindow.IsActive)
            sellWindow.SetAvailableAlertStatuses(m_EstateAvailableAlertConfigs.Find(config => config.EstateInfo == sellWindow.Estate)?.AvailableUpgradeIds
                ?? new HashSet<string>());
    }
}

/// <summary>An owned estate, and what can be built on it now.</summary>
public sealed record EstateAvailableAlertConfig(EstateInfo EstateInfo, IReadOnlySet<string> AvailableUpgradeIds);

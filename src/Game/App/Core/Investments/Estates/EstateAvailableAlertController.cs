using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Income;

namespace App.Core.Investments.Estates;

/// <summary>What the player can buy or build right now and would feel, for the marks in the tab and in the windows.</summary>
public sealed class EstateAvailableAlertController(
    SoftCurrencyController money, IncomeController income, IReadOnlyCollection<EstateInfo> estates, IReadOnlyCollection<EstateViewInfo> countries,
    EstateView view, EstatesWindow window, EstateSellWindow sellWindow) : IAvailableAlertController
{
    private List<EstateAvailableAlertConfig> m_EstateAvailableAlertConfigs = [];

    public bool IsGoodPurchase(EstateInfo estate) => !estate.IsOwned && money.IsEnough(estate.Price) && income.IsFelt(estate.IncomePerHour);

    public int GetAvailableAlertCount()
    {
        m_EstateAvailableAlertConfigs = [.. from estate in estates
                                            where estate.IsOwned
                                            let upgrades = estate.Upgrades.Where(upgrade => !upgrade.IsPurchased && money.IsEnough(upgrade.Price) && income.IsFelt(upgrade.IncomePerHour))
                                                .Select(upgrade => upgrade.Upgrade.Id)
                                                .ToHashSet()
                                            where upgrades.Count > 0
                                            select new EstateAvailableAlertConfig(estate, upgrades)];
        foreach (var country in countries)
            view.SetAvailableAlertStatus(country.Country.Name,
                m_EstateAvailableAlertConfigs.Where(config => config.EstateInfo.Country == country.Country).Sum(config => config.AvailableUpgradeIds.Count)
                    + country.Estates.Count(IsGoodPurchase));
        return m_EstateAvailableAlertConfigs.Count + estates.Count(IsGoodPurchase);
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

public sealed record EstateAvailableAlertConfig(EstateInfo EstateInfo, IReadOnlySet<string> AvailableUpgradeIds);

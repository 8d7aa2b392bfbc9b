using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Income;

namespace App.Core.Investments.Estates;

/// <summary>For the marks in the tab and in the windows: what the player can buy or build right now, would feel, and could hardly better.</summary>
public sealed class EstateAvailableAlertController(
    SoftCurrencyController money, IncomeController income, IReadOnlyCollection<EstateInfo> estates, IReadOnlyCollection<EstateViewInfo> countries,
    EstateView view, EstatesWindow window, EstateSellWindow sellWindow) : IAvailableAlertController
{
    /// <summary>Nobody is sent for what earns its price back so many times later than the best purchase.</summary>
    private const double MuchLater = 2;
    /// <summary>Nor for less than such a part of what an hour brings now, with all boosts.</summary>
    private const int PartOfIncome = 100;

    private List<EstateAvailableAlertConfig> m_EstateAvailableAlertConfigs = [];

    /// <summary>The one that brings most of those that can be paid.</summary>
    public EstateInfo? BestPurchase =>
        GoodDeals.Where(estate => !estate.IsOwned && money.IsEnough(estate.Price)).MaxBy(estate => estate.IncomePerHour) is { } best
        && best.IsFelt(best.IncomePerHour) ? best : null;

    private IEnumerable<EstateInfo> GoodDeals
    {
        get
        {
            var hours = MuchLater * income.HoursToEarnBack;
            return estates.Where(estate => estate.HoursToEarnBack <= hours);
        }
    }

    public int GetAvailableAlertCount()
    {
        m_EstateAvailableAlertConfigs = [.. from estate in GoodDeals
                                            where estate.IsOwned
                                            let upgrades = estate.Upgrades.Where(upgrade => IsGood(estate, upgrade)).Select(upgrade => upgrade.Upgrade.Id)
                                                .ToHashSet()
                                            where upgrades.Count > 0
                                            select new EstateAvailableAlertConfig(estate, upgrades)];
        if (BestPurchase is { } best && IsWorthTheWay(best.IncomePerHour)) m_EstateAvailableAlertConfigs.Add(new(best, new HashSet<string>()));
        foreach (var country in countries)
            view.SetAvailableAlertStatus(country.Country.Name,
                m_EstateAvailableAlertConfigs.Where(config => config.EstateInfo.Country == country.Country)
                    .Sum(config => Math.Max(1, config.AvailableUpgradeIds.Count)));
        return m_EstateAvailableAlertConfigs.Count;
    }

    private bool IsGood(EstateInfo estate, EstateUpgradeInfo upgrade) =>
        !upgrade.IsPurchased && money.IsEnough(upgrade.Price) && estate.IsFelt(upgrade.IncomePerHour) && IsWorthTheWay(upgrade.IncomePerHour);

    private bool IsWorthTheWay(BigInteger rent) => rent * PartOfIncome >= income.GetIncomePerHour();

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

/// <summary>One that can be built on, or that is the best to buy.</summary>
public sealed record EstateAvailableAlertConfig(EstateInfo EstateInfo, IReadOnlySet<string> AvailableUpgradeIds);

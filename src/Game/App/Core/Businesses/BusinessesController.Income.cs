using System.Numerics;
using App.Core.Currency;
using Common.Analytics;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>What the businesses earn together, and the boost of all of them.</summary>
public sealed partial class BusinessesController
{
    private const int SecondsInHour = 3600;
    private const int SecondsInPayment = 15;

    private readonly SoftCurrencyFormatter m_Formatter = new();

    /// <summary>Whole cents a second, business by business: this is what each one's total is made of.</summary>
    private static BigInteger ShareOf(IBusiness business) => business.GetIncome() / SecondsInHour * SecondsInPayment;

    public BigInteger GetIncomeByBusinessIndex(int index) =>
        index < 0 || index >= Count || RaidLock.IsIncomeLocked ? BigInteger.Zero : ShareOf(m_Businesses[index]);

    public bool IsEarning => Enumerable.Range(0, Count).Any(index => GetIncomeByBusinessIndex(index) > 0);

    public BigInteger GetIncome(bool doUpdates)
    {
        if (RaidLock.IsIncomeLocked) return BigInteger.Zero;
        var sum = BigInteger.Zero;
        foreach (var business in m_Businesses)
        {
            var share = ShareOf(business);
            if (doUpdates) business.AddTotalIncome(share);
            sum += share;
        }
        if (doUpdates)
        {
            UpdateInfoWindow();
            m_EventManager.TriggerEvent<StreetEarnedSignal, IReadOnlyList<BigInteger>>(
                [.. Kinds.Select(kind => kind.Aggregate(BigInteger.Zero, (all, business) => all + ShareOf(business)))]);
        }
        return sum;
    }

    public BigInteger GetIncomePerHour() =>
        RaidLock.IsIncomeLocked ? BigInteger.Zero : m_Businesses.Aggregate(BigInteger.Zero, (sum, business) => sum + business.GetIncome());

    public void RecordIncome(BigInteger income) => m_Data.TotalIncome += income;

    /// <summary>What ended meanwhile is settled at once: who looks in for half a second is not paid at the old level for the next ten hours.</summary>
    public BigInteger GetOfflineIncome(long now, long lastIncomeTime)
    {
        var sum = PayOffline(now, lastIncomeTime);
        // What a raid has stopped does not end.
        RaidLock.Update();
        foreach (var business in m_Businesses) business.Settle(now);
        return sum;
    }

    private BigInteger PayOffline(long now, long lastIncomeTime)
    {
        now = RaidLock.PaidUntil(now);
        if (now <= lastIncomeTime) return BigInteger.Zero;
        var sum = BigInteger.Zero;
        foreach (var business in m_Businesses)
        {
            var income = business.GetOfflineIncome(now, lastIncomeTime);
            business.AddTotalIncome(income);
            sum += income;
            Log.Info(null, $"Offline Income - {business.GetDisplayName()}:\nIncome: {m_Formatter.Format(income)}\nTime: {now - lastIncomeTime} sec.");
        }
        UpdateInfoWindow();
        RecordIncome(sum);
        return sum;
    }

    public BigInteger InstantIncome(long duration)
    {
        foreach (var (business, income) in ShareOut(duration)) business.AddTotalIncome(income);
        return GetInstantIncome(duration);
    }

    public BigInteger GetInstantIncome(long duration) => ShareOut(duration).Aggregate(BigInteger.Zero, (sum, share) => sum + share.Income);

    /// <summary>Also while a raid stops what comes by itself.</summary>
    private IEnumerable<(IBusiness Business, BigInteger Income)> ShareOut(long duration) =>
        from business in m_Businesses where business is not IProjectedIncomeBusiness select (business, business.GetIncome() * duration / SecondsInHour);

    private void UpdateInfoWindow()
    {
        if (m_InfoWindow.IsActive) m_InfoWindow.UpdateInterface();
    }

    // ---- the boost of all businesses

    private BusinessTotalBoost? RunningBoost => m_Data.GetTotalBoost(CurrentTier) is { } boost && boost.EndDate >= TimeMaster.UnixNow ? boost : null;

    private void BuyBoost()
    {
        if (RunningBoost == null) Shortcut.Take(AnalyticsInfo.AllBusinessesPlace, AnalyticsInfo.BusinessBoost, StartBoost);
    }

    private void StartBoost()
    {
        if (RunningBoost != null) return;
        var (now, dto) = (TimeMaster.UnixNow, m_Dto.Common.TotalBoostForAds);
        var boost = new BusinessTotalBoost { StartDate = now, EndDate = now + dto.TimeInSeconds, Percent = dto.Percent };
        m_Data.SetTotalBoost(CurrentTier, boost);
        foreach (var business in m_Businesses) business.AddBoost(boost);
        m_View.UpdateBoost(boost);
        UpdateView();
    }

    private void CheckBoost()
    {
        if (RunningBoost != null) m_View.UpdateBoostTimer();
        else if (m_Data.GetTotalBoost(CurrentTier) != null)
        {
            m_Data.SetTotalBoost(CurrentTier, null);
            m_View.UpdateBoost(null);
        }
    }
}

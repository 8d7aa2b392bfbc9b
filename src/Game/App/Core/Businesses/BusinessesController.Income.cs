using System.Numerics;
using App.Core.Income;
using Common.Advertisement;
using Common.Analytics;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The income of all businesses together, and the boost of all of them.</summary>
public sealed partial class BusinessesController
{
    private const int SecondsInHour = 3600;

    /// <summary>Whole cents a second, business by business: this is what each one's total is made of.</summary>
    private static BigInteger ShareOf(IBusiness business) => business.GetIncome() / SecondsInHour * IncomeController.Delay;

    public BigInteger GetIncomeByBusinessIndex(int index) =>
        index < 0 || index >= Count || RaidLock.IsIncomeLocked ? BigInteger.Zero : ShareOf(m_Businesses[index]);

    public BigInteger GetIncome(bool doUpdates)
    {
        if (RaidLock.IsIncomeLocked) return BigInteger.Zero;
        var sum = Sum(business =>
        {
            var share = ShareOf(business);
            if (doUpdates) business.AddTotalIncome(share);
            return share;
        });
        if (doUpdates) UpdateInfoWindow();
        return sum;
    }

    /// <summary>One business that earns is enough, whatever another one costs.</summary>
    public bool IsEarning => Enumerable.Range(0, Count).Any(index => GetIncomeByBusinessIndex(index) > 0);

    public BigInteger GetIncomePerHour() => RaidLock.IsIncomeLocked ? BigInteger.Zero : Sum(business => business.GetIncome());

    public void RecordIncome(BigInteger income) => m_Data.TotalIncome += income;

    /// <summary>
    /// The missed income. Upgrades and boosts that ended meanwhile end at once: whoever looks in for half a second is not paid at the old level afterwards.
    /// </summary>
    public BigInteger GetOfflineIncome(long now, long lastIncomeTime)
    {
        var sum = PayOffline(now, lastIncomeTime);
        // What a raid has stopped does not end.
        RaidLock.Update();
        ForEach(business => business.CatchUp(now));
        return sum;
    }

    private BigInteger PayOffline(long now, long lastIncomeTime)
    {
        now = RaidLock.PaidUntil(now);
        if (now <= lastIncomeTime) return BigInteger.Zero;
        var sum = BigInteger.Zero;
        ForEach(business =>
        {
            var income = business.GetOfflineIncome(now, lastIncomeTime);
            sum += income;
            business.AddTotalIncome(income);
            Log.Info(null, $"Offline Income - {business.GetDisplayName()}:\nIncome: {Money.Format(income)}\nTime: {now - lastIncomeTime} sec.");
        });
        UpdateInfoWindow();
        RecordIncome(sum);
        return sum;
    }

    /// <summary>Instant income comes also while a raid stops the regular one.</summary>
    public BigInteger InstantIncome(long duration) => Sum(business =>
    {
        if (business is IProjectedIncomeBusiness) return BigInteger.Zero;
        // A present takes nothing: a bank can have costs instead of an income.
        var income = BigInteger.Max(0, business.GetIncome()) * duration / SecondsInHour;
        business.AddTotalIncome(income);
        return income;
    });

    private void UpdateInfoWindow()
    {
        if (m_InfoWindow is { IsActive: true, Business: { } business }) Try(business, m_InfoWindow.UpdateInterface);
    }

    // ---- a business that fails is named in the log, and stops no other

    private BigInteger Sum(Func<IBusiness, BigInteger> part)
    {
        var sum = BigInteger.Zero;
        ForEach(business => sum += part(business));
        return sum;
    }

    private void ForEach(Action<IBusiness> action)
    {
        foreach (var business in m_Businesses.ToArray()) Try(business, () => action(business));
    }

    private static void Try(IBusiness business, Action action)
    {
        try { action(); }
        catch (Exception e) { Log.Exception(business, e, business.GetDisplayName()); }
    }

    // ---- the boost of all businesses

    public IncomeBoostDto BoostOfAll => m_Dto.Common.TotalBoostForAds;
    private BusinessTotalBoost? RunningBoost => m_Data.GetTotalBoost(CurrentTier) is { } boost && boost.EndDate >= TimeMaster.UnixNow ? boost : null;

    private void BuyBoost()
    {
        if (RunningBoost != null) return;
        // "Businesses +50% · 2 h".
        var text = $"{TranslationManager.TranslateRaw("business_title", "business")} {BoostTextUtility.GetBoostText(BoostOfAll.TimeInSeconds, BoostOfAll.Percent)}";
        m_Shortcut.Take(AnalyticsInfo.AllBusinessesPlace, AnalyticsInfo.BusinessBoost, new Prize(AssetCatalog.Picture("coins"), text), StartBoost);
    }

    private void StartBoost()
    {
        if (RunningBoost != null) return;
        var (now, dto) = (TimeMaster.UnixNow, BoostOfAll);
        var boost = new BusinessTotalBoost { StartDate = now, EndDate = now + dto.TimeInSeconds, Percent = dto.Percent };
        m_Data.SetTotalBoost(CurrentTier, boost);
        ForEach(business => business.AddBoost(boost));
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

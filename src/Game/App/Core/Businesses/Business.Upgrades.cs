using System.Numerics;
using App.Core.UI;
using Common.Advertisement;
using Common.Analytics;

namespace App.Core.Businesses;

/// <summary>Upgrades, which take time, and boosts, which last for a while.</summary>
public abstract partial class Business<TData, TWindow>
{
    // ---- what a kind tells of its upgrades; its record is an `IUpgradedData`

    /// <summary>Price of the next upgrade; none at the top.</summary>
    protected virtual BigInteger? NextUpgradePrice => null;
    protected virtual BigInteger BaseIncomeAfterUpgrade => BaseIncome;
    /// <summary>The seconds that the running upgrade takes in all.</summary>
    protected virtual long UpgradeSeconds => 0;
    /// <summary>Takes over what an upgrade has brought.</summary>
    protected virtual void CompleteUpgrade() { }
    /// <summary>Tells whether an upgrade is done; some kinds still work on it in the second of its end.</summary>
    protected virtual bool CheckUpgradeComplete(long upgradeEnd, long now) => now >= upgradeEnd;
    /// <summary>Name of a skipped upgrade in the statistics.</summary>
    protected virtual string SkipReason => AnalyticsInfo.SkipTime;

    // ---- from the button to the new level

    private IUpgradedData? RunningUpgrade => Data is IUpgradedData { IsUpgrading: true } upgrade ? upgrade : null;
    public bool IsUpgrading => RunningUpgrade != null;
    public long? UpgradeSecondsLeft => RunningUpgrade is { } upgrade ? Math.Max(0, upgrade.UpgradeEndDate - Now) : null;
    public UpgradeOffer? NextUpgrade => !IsUpgrading && NextUpgradePrice is { } price ? new(price, BaseIncomeAfterUpgrade - BaseIncome) : null;

    /// <summary>Rise of the hourly income with the next upgrade, boosts included. There has to be a next one.</summary>
    public BigInteger UpgradeGain => Boosts.GetIncome(BaseIncomeAfterUpgrade, Now) - GetIncome();

    protected void BuyUpgrade()
    {
        if (NextUpgrade is { } next && Container.SoftCurrencyController.Spend(next.Price)) StartUpgrade();
    }

    /// <summary>The caller has made sure that none runs, and has taken the price.</summary>
    protected void StartUpgrade()
    {
        var upgrade = (IUpgradedData)Data;
        (upgrade.IsUpgrading, upgrade.UpgradeEndDate) = (true, Now + UpgradeSeconds);
        ActiveUpgradeNotification(upgrade);
        Changed();
    }

    protected void SkipUpgrade()
    {
        // The next one may have begun.
        var end = RunningUpgrade?.UpgradeEndDate;
        Container.Shortcut.Take(AdPlace, SkipReason, new(Picture, GetDisplayName()), () => Now < end && RunningUpgrade?.UpgradeEndDate == end, EndUpgrade);
    }

    protected void CheckUpgradeStatus(long now)
    {
        if (RunningUpgrade is { } upgrade && CheckUpgradeComplete(upgrade.UpgradeEndDate, now)) EndUpgrade();
    }

    private void EndUpgrade()
    {
        StopUpgradeNotification();
        RunningUpgrade!.IsUpgrading = false;
        CompleteUpgrade();
        if (SeenPlace is { } card) Celebration.Middle(card);
        Changed();
    }

    public void ScheduleUpgradeNotifications()
    {
        if (RunningUpgrade is { } upgrade) ActiveUpgradeNotification(upgrade);
    }

    private void ActiveUpgradeNotification(IUpgradedData upgrade)
    {
        if (Container.BusinessesController.GetCategoryDto(Category) is { IsExist: true } category)
            Container.NotificationsScheduler.ActivateUpgradeNotification(LocalizeStub.Localize(category.Object.DisplayName), upgrade.UpgradeEndDate);
    }

    protected void StopUpgradeNotification()
    {
        if (RunningUpgrade is { } upgrade) Container.NotificationsScheduler.DeactivateUpgradeNotification(upgrade.UpgradeEndDate);
    }

    // ---- boosts; the record of a kind that takes them is an `IBoostedData`

    public BusinessBoostController Boosts { get; private set; } = null!;
    /// <summary>Boost that was bought for this business alone.</summary>
    public BusinessBoost? Boost => Boosts.Boost;
    /// <summary>Boost that the player can have for this business.</summary>
    protected virtual IncomeBoostDto BoostForAds => Container.BusinessesController.BoostForAds;
    protected virtual BusinessBoostController MakeBoosts(List<IBusinessBoost> saved) => new(saved);

    private void OnBoostButtonClicked()
    {
        var dto = BoostForAds;
        var prize = new Prize(Picture, $"{GetDisplayName()} {BoostTextUtility.GetBoostText(dto.TimeInSeconds, dto.Percent)}");
        Container.Shortcut.Take(AdPlace, AnalyticsInfo.BusinessBoost, prize, () => Boost == null, () => AddDefaultBoost(dto));
    }

    private void AddDefaultBoost(IncomeBoostDto dto) =>
        AddBoost(new BusinessBoost { StartDate = Now, EndDate = Now + dto.TimeInSeconds, Percent = dto.Percent });

    public virtual void AddBoost(IBusinessBoost boost)
    {
        if (Data is IBoostedData && Boosts.AddBoost(boost, Now)) Changed();
    }
}

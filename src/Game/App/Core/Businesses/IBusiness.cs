using System.Numerics;
using App.Core.Raid;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// One business of the player, of any kind. Money is in cents, times are Unix seconds of the game clock.
public interface IBusiness : IDisposable
{
    string Category { get; }
    /// Of the company type, when it has one.
    Result<string> Size { get; }

    /// Once, when it has its record.
    void Init(ControllersContainer container);
    /// The raid that locks the income now, or none.
    void SetRaidInfo(RaidInfo? raidInfo);
    void SetActivePanel(bool isActive);

    IBusinessData GetData();
    void SetData(IBusinessData data);
    IBusinessData CreateData(string companyType, string displayName);

    BigInteger GetOfflineIncome(long now, long lastIncomeTime);
    /// An hour, with running boosts.
    BigInteger GetIncome();
    BigInteger GetCapitalization();
    BigInteger GetTotalIncome();
    string GetDisplayName();
    SKColor GetColor();
    GradientColor GetGradientColor();
    /// Its house, as high as the business has grown.
    Sprite? Picture { get; }

    void AddBoost(IBusinessBoost boost);
    void AddTotalIncome(BigInteger amount);
    void SetName(string name);
    /// Ends what is over by now: upgrades, boosts, and whatever else runs out in a kind.
    void Settle(long now);
}

/// What its card and its window show of every business.
public interface IShownBusiness : IBusiness
{
    /// "Coffee bar".
    string TypeName { get; }
    /// How far it has come: "level 3 of 20".
    string LevelText { get; }
    /// The same, from 0 to 1.
    float Progress { get; }
    /// Of the running upgrade.
    long? UpgradeSecondsLeft { get; }
    /// The one that was bought for it.
    BusinessBoost? Boost { get; }
    /// While it stops the income.
    RaidInfo? Raid { get; }
}

/// What is saved of one business.
public interface IBusinessData
{
    string GetCompanyType();
    string GetCategory();
}

/// Earns what the player collects by hand.
public interface IProjectedIncomeBusiness
{
    BigInteger GetProjectedIncome();
}

/// Earns a known amount from the first day; the player reads it before he buys.
public interface IKnownIncomeBusiness
{
    /// In cents an hour.
    BigInteger GetFirstIncome(string companyType, ConfigLoader configuration);
}

/// Has upgrades that end while the player is away.
public interface IBusinessNotificationController
{
    void ScheduleUpgradeNotifications();
}

using System.Numerics;
using App.Core.Raid;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>One business of the player, of any kind. Money is in cents, times are Unix seconds of the game clock.</summary>
public interface IBusiness : IDisposable
{
    string Category { get; }
    /// <summary>The size of the company type, when it has one.</summary>
    Result<string> Size { get; }

    /// <summary>Called once, when the business has its record.</summary>
    void Init(ControllersContainer container);
    /// <summary>The raid that locks the income now, or none.</summary>
    void SetRaidInfo(RaidInfo? raidInfo);
    void SetActivePanel(bool isActive);

    IBusinessData GetData();
    void SetData(IBusinessData data);
    IBusinessData CreateData(string companyType, string displayName);
    /// <summary>What the texts about a company type name beside its price, first what it earns. Asked before there is a business.</summary>
    IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration);

    BigInteger GetOfflineIncome(long now, long lastIncomeTime);
    /// <summary>The income of an hour, with running boosts.</summary>
    BigInteger GetIncome();
    BigInteger GetCapitalization();
    BigInteger GetTotalIncome();
    string GetDisplayName();
    SKColor GetColor();
    GradientColor GetGradientColor();
    /// <summary>The house in the street, as high as the business has grown.</summary>
    Sprite? Picture { get; }

    void AddBoost(IBusinessBoost boost);
    void AddTotalIncome(BigInteger amount);
    void SetName(string name);
    /// <summary>Ends what is over by now: upgrades, boosts, and whatever else runs out in a kind.</summary>
    void CatchUp(long now);
}

/// <summary>A business as its card and its window show it.</summary>
public interface IShownBusiness : IBusiness
{
    /// <summary>"Coffee bar".</summary>
    string TypeName { get; }
    /// <summary>Level with its type: "Mine · 3/20".</summary>
    string LevelText { get; }
    /// <summary>The part of its way that lies behind it, from 0 to 1.</summary>
    float Progress { get; }
    /// <summary>Seconds until the running upgrade ends.</summary>
    long? UpgradeSecondsLeft { get; }
    /// <summary>Upgrade that can be bought now.</summary>
    UpgradeOffer? NextUpgrade { get; }
    /// <summary>The boost that was bought for it.</summary>
    BusinessBoost? Boost { get; }
    /// <summary>The raid that stops the income now.</summary>
    RaidInfo? Raid { get; }
}

/// <summary>An upgrade: its price, and how much more the business then earns an hour, without boosts.</summary>
public sealed record UpgradeOffer(BigInteger Price, BigInteger Income);

/// <summary>The saved record of one business.</summary>
public interface IBusinessData
{
    string GetCompanyType();
    string GetCategory();
}

/// <summary>Earns what the player collects by hand.</summary>
public interface IProjectedIncomeBusiness
{
    BigInteger GetProjectedIncome();
}

/// <summary>Has upgrades that end while the player is away.</summary>
public interface IBusinessNotificationController
{
    void ScheduleUpgradeNotifications();
}

using System.Numerics;
using App.Core.Income;
using App.Core.Raid;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>One business of the player, of any kind. Money is in cents, times are Unix seconds of the game clock.</summary>
public interface IBusiness : IDisposable
{
    string Category { get; }
    /// <summary>Of the company type, when it has one.</summary>
    Result<string> Size { get; }

    /// <summary>Once, when it has its record.</summary>
    void Init(ControllersContainer container);
    /// <summary>The raid that locks the income now, or none.</summary>
    void SetRaidInfo(RaidInfo? raidInfo);
    void SetActivePanel(bool isActive);

    IBusinessData GetData();
    void SetData(IBusinessData data);
    IBusinessData CreateData(string companyType, string displayName);

    BigInteger GetOfflineIncome(long now, long lastIncomeTime);
    /// <summary>An hour, with running boosts.</summary>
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
    void Settle(long now);
}

/// <summary>What its card and its window show of every business.</summary>
public interface IShownBusiness : IBusiness
{
    /// <summary>"Coffee bar".</summary>
    string TypeName { get; }
    /// <summary>How far it has come: "level 3 of 20".</summary>
    string LevelText { get; }
    /// <summary>The same, from 0 to 1.</summary>
    float Progress { get; }
    /// <summary>Of the running upgrade.</summary>
    long? UpgradeSecondsLeft { get; }
    /// <summary>Ends it with a break. None while it would hardly be a shortcut.</summary>
    Action? FinishNow { get; }
    /// <summary>The running one, or the one that can be bought next.</summary>
    UpgradeOffer? Upgrade { get; }
    /// <summary>The one that can be bought now.</summary>
    UpgradeOffer? NextUpgrade { get; }
    /// <summary>What one tap in the list can do now.</summary>
    QuickStep? QuickStep { get; }
    /// <summary>Raises its income for a while, for a break.</summary>
    QuickStep? BoostStep { get; }
    /// <summary>An hour, without boosts.</summary>
    BigInteger SteadyIncome { get; }
    /// <summary>The one that was bought for it.</summary>
    BusinessBoost? Boost { get; }
    /// <summary>While it stops the income.</summary>
    RaidInfo? Raid { get; }
    /// <summary>What it wants of the player before it earns anything: "Buy cars". None while it earns.</summary>
    string? Needs { get; }
    /// <summary>What that costs at least; 0 where it is not known.</summary>
    BigInteger NeedsPrice { get; }
    /// <summary>Leads to where it gets that; into its own window when it needs nothing.</summary>
    void OpenNeeds();
}

/// <summary>
/// What an upgrade costs, and what it brings: in words, and in cents an hour without boosts.
/// Most offers are only compared, so the words are made when they are read.
/// </summary>
public sealed record UpgradeOffer(BigInteger Price, Func<string> TellGain, BigInteger Income)
{
    public string Gain => TellGain();
    public double HoursToEarnBack => (double)Price / Math.Max(1, (double)Income);
    /// <summary>It soon has to be bought again, and cannot be compared with what stays.</summary>
    public bool WearsOut { get; init; }
}

/// <summary>What is saved of one business.</summary>
public interface IBusinessData
{
    string GetCompanyType();
    string GetCategory();
}

/// <summary>Earns what the player collects by hand.</summary>
public interface IProjectedIncomeBusiness
{
    BigInteger GetProjectedIncome();
    /// <summary>What the player has paid for work that has earned nothing yet.</summary>
    BigInteger GetMaterials() => 0;
    /// <summary>A second one of the kind could do nothing that the first cannot.</summary>
    bool IsOneEnough => false;
    /// <summary>What the first work of a new one pays, in words.</summary>
    string TellFirstWork(string companyType, ControllersContainer container);
}

/// <summary>The player reads before the purchase what it earns at first.</summary>
public interface IKnownIncomeBusiness
{
    /// <summary>In cents an hour.</summary>
    BigInteger GetFirstIncome(string companyType, ConfigLoader configuration);
    /// <summary>The same with all upgrades.</summary>
    BigInteger GetTopIncome(string companyType, ConfigLoader configuration) => GetFirstIncome(companyType, configuration);
    /// <summary>In words.</summary>
    string TellFirstIncome(BigInteger income) => GainText.Of(income);
    /// <summary>What it earns an hour once it has grown to where it earns all back soonest that was paid by then, beginning with that price.</summary>
    (BigInteger Income, BigInteger Paid) GetGrowth(string companyType, BigInteger price, ConfigLoader configuration) =>
        (GetFirstIncome(companyType, configuration), price);

    /// <summary>That growth of a business whose levels earn so much, each with the price of the next.</summary>
    protected static (BigInteger Income, BigInteger Paid) GrowthOver(IEnumerable<(BigInteger Income, BigInteger UpgradePrice)> levels, BigInteger price)
    {
        var (best, paid) = ((Income: BigInteger.Zero, Paid: price), price);
        foreach (var (income, upgradePrice) in levels)
        {
            // It is earned back sooner.
            if (income * best.Paid > best.Income * paid) best = (income, paid);
            paid += upgradePrice;
        }
        return best;
    }
}

/// <summary>Has upgrades that end while the player is away.</summary>
public interface IBusinessNotificationController
{
    void ScheduleUpgradeNotifications();
}

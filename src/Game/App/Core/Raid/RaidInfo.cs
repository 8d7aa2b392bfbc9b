using System.Numerics;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Raid;

/// One raid on the player, planned or past. Whoever shows it or pays for it holds the same object.
[JsonObject(MemberSerialization.Fields)]
public sealed class RaidInfo
{
    public long Id { get; set; }
    /// Unix seconds of the game clock.
    public long RaidDate { get; set; }
    public EnemyPlayerInfo Enemy { get; set; } = new();

    /// It took nothing.
    public bool WasInsurance { get; set; }
    /// One insurance was used up; else an infinite time held it off.
    public bool SpendInsurance { get; set; }

    /// Until then the income still flows.
    public long IncomeLockDate { get; set; }
    public bool IsFinePaid { get; set; }
    /// Which kind of income was locked, and its name; nothing when there was none.
    public string EntityNameLocalizationKey { get; set; } = "";
    public string? LockedEntityKey { get; set; }
    public BigInteger Fine { get; set; }
    /// Half of the fine is enough.
    public bool HasDiscount { get; set; }
    public bool WasRevenge { get; set; }
    /// The cash that is gone.
    public BigInteger Taken { get; set; }

    public BigInteger FineToPay => HasDiscount ? Fine * 50 / 100 : Fine;
    /// Where nothing was locked, there is nothing to pay.
    public bool IsSettled => WasInsurance || IsFinePaid || LockedEntityKey == null;
    /// Nothing comes in until the fine is paid.
    public bool IsIncomeLocked => TimeMaster.UnixNow >= IncomeLockDate;
    /// From the raid until the income stops, as a part of 1.
    public float LockProgress => (float)(TimeMaster.UnixNow - RaidDate) / Math.Max(1, IncomeLockDate - RaidDate);

    public string GetAnalyticEntityKey() => LockedEntityKey switch
    {
        "Businesses" => "business",
        "Estate" => "real_estate",
        "Stocks" => "stock",
        _ => "",
    };
}

/// Who raids the player, or is raided by him.
[JsonObject(MemberSerialization.Fields)]
public sealed class EnemyPlayerInfo
{
    public string Name { get; set; } = "";
    public bool HasInsurance { get; set; }
    public string? Id { get; set; }
}

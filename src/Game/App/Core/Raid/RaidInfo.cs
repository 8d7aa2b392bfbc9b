using System.Numerics;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>Raid on the player, planned or past. Plan, history, locked income and windows share one object.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class RaidInfo
{
    public long Id { get; set; }
    /// <summary>Date in Unix seconds of the game clock.</summary>
    public long RaidDate { get; set; }
    public EnemyPlayerInfo Enemy { get; set; } = new();

    /// <summary>Insurance held the raid off: nothing was taken.</summary>
    public bool WasInsurance { get; set; }
    /// <summary>An insurance was used up. False with `WasInsurance`: endless insurance covered the raid.</summary>
    public bool SpendInsurance { get; set; }

    /// <summary>Date from which on the locked income stops.</summary>
    public long IncomeLockDate { get; set; }
    public bool IsFinePaid { get; set; }
    /// <summary>The kind of income that was locked, and its name; nothing when there was none.</summary>
    public string EntityNameLocalizationKey { get; set; } = "";
    public string? LockedEntityKey { get; set; }
    public BigInteger Fine { get; set; }
    /// <summary>Half of the fine is enough.</summary>
    public bool HasDiscount { get; set; }
    public bool WasRevenge { get; set; }

    public BigInteger FineToPay => HasDiscount ? Fine * 50 / 100 : Fine;
    /// <summary>Nothing is left to pay, also where nothing was locked.</summary>
    public bool IsSettled => WasInsurance || IsFinePaid || LockedEntityKey == null;
    /// <summary>Nothing comes in until the fine is paid.</summary>
    public bool IsIncomeLocked => TimeMaster.UnixNow >= IncomeLockDate;
    /// <summary>Share of the time from the raid until the income stops.</summary>
    public float LockProgress => (float)(TimeMaster.UnixNow - RaidDate) / Math.Max(1, IncomeLockDate - RaidDate);

    /// <summary>Label of the buttons that lead to the fine.</summary>
    public string PayText => TranslationManager.Format("raid/pay", "raid", Money.Format(FineToPay));

    public string GetAnalyticEntityKey() => LockedEntityKey switch
    {
        "Businesses" => "business",
        "Estate" => "real_estate",
        "Stocks" => "stock",
        _ => "",
    };
}

/// <summary>A rival: raids the player, or is raided.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class EnemyPlayerInfo
{
    public string Name { get; set; } = "";
    public bool HasInsurance { get; set; }
    public string? Id { get; set; }
}

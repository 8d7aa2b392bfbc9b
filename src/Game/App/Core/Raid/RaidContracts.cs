using System.Numerics;

namespace App.Core.Raid;

/// One raid on the player, as far as those who are raided must know it.
public sealed class RaidInfo
{
    /// Unix seconds of the game clock.
    public long RaidDate { get; set; }
    /// Until then the income still flows.
    public long IncomeLockDate { get; set; }
    public BigInteger Fine { get; set; }
    /// Half of the fine is enough.
    public bool HasDiscount { get; set; }
    public BigInteger FineToPay => HasDiscount ? Fine * 50 / 100 : Fine;
}

/// Whether a kind of income is locked by a raid, and from when on.
public sealed class RaidEntityData
{
    public bool IsLocked { get; set; }
    public long IncomeLockDate { get; set; }
    public BigInteger Fine { get; set; }
}

/// A kind of income that can be raided.
public interface IRaidEntity
{
    event Action? OnChangeReady;
    string Key { get; }
    string NameLocalizationKey { get; }
    bool IsReadyToLock { get; }
    bool IsLocked { get; }
    bool IsIncomeLocked { get; }
    BigInteger GetIncomePerHour();
    void SetData(RaidEntityData data);
    RaidEntityData? GetData();
    void SetRaidInfo(RaidInfo? raidInfo);
    void Lock(bool locked, long incomeLockDate, BigInteger fine);
}

/// Why and where the player wants to pay a fine.
public sealed record RaidAnalyticInfo(RaidInfo RaidInfo, string Reason, string Place);

/// [RaidAnalyticInfo] The player wants to pay the fine.
public sealed class RaidPaySignal : TemplateEvents.ISignal<global::App.Core.Raid.RaidAnalyticInfo>;

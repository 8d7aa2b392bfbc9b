using System.Numerics;
using App.Core.Raid;
using Utils.Timer;

namespace App.Core.Investments.Estates;

/// The rent, and what a raid does to it.
public sealed partial class EstateController
{
    private const int SecondsInHour = 3600;
    private const int PaymentsInHour = 240;

    /// Of all owned estates together, in cents an hour, whether or not a raid holds it back.
    private BigInteger m_Rent;
    private bool m_WasIncomeLocked;
    private RaidEntityData? m_RaidEntityData;

    public BigInteger GetIncome(bool doUpdates) => GetIncomePerHour() / PaymentsInHour;
    public BigInteger GetIncomePerHour() => IsIncomeLocked ? BigInteger.Zero : m_Rent;
    public BigInteger InstantIncome(long duration) => GetIncomePerHour() * duration / SecondsInHour;
    public void RecordIncome(BigInteger income) => m_Data.TotalIncome += income;

    public BigInteger GetOfflineIncome(long now, long lastIncomeTime)
    {
        // Until the raid took hold, the money still flowed.
        if (m_RaidEntityData is { IsLocked: true } raid && raid.IncomeLockDate < now) now = raid.IncomeLockDate;
        if (now <= lastIncomeTime) return BigInteger.Zero;
        var income = m_Rent * (now - lastIncomeTime) / SecondsInHour;
        RecordIncome(income);
        return income;
    }

    private void UpdateIncome()
    {
        m_Rent = Owned.Aggregate(BigInteger.Zero, (sum, estate) => sum + estate.IncomePerHour);
        m_WasIncomeLocked = IsIncomeLocked;
        m_View.OnUpdateIncome(GetIncomePerHour());
        m_View.ShowHouses([.. Owned.OrderByDescending(estate => estate.Price).Take(2).Select(estate => estate.Estate.IconSprite)]);
    }

    private void SecondUpdate()
    {
        m_View.UpdateRaidTimer();
        if (IsIncomeLocked != m_WasIncomeLocked) UpdateIncome();
    }

    // ---- raid

    public event Action? OnChangeReady;
    public string Key => FeatureName;
    public string NameLocalizationKey => "real_estate/head";
    public bool IsReadyToLock => !IsLocked && Owned.Any();
    public bool IsLocked => m_RaidEntityData is { IsLocked: true };
    public bool IsIncomeLocked => m_RaidEntityData is { IsLocked: true } raid && TimeMaster.UnixNow >= raid.IncomeLockDate;

    public void SetData(RaidEntityData data) => m_RaidEntityData = data;
    public RaidEntityData? GetData() => m_RaidEntityData;
    public void SetRaidInfo(RaidInfo? raidInfo) => m_View.UpdateRaidInfo(raidInfo);

    public void Lock(bool locked, long incomeLockDate, BigInteger fine)
    {
        if (m_RaidEntityData is not { } raid) return;
        NoteReadiness(() =>
        {
            raid.IsLocked = locked;
            if (locked) (raid.IncomeLockDate, raid.Fine) = (incomeLockDate, fine);
        });
        UpdateIncome();
    }

    /// Tells the raiders when the change made the estates worth a raid, or no longer.
    private void NoteReadiness(Action change)
    {
        var before = IsReadyToLock;
        change();
        if (IsReadyToLock != before) OnChangeReady?.Invoke();
    }
}

using System.Numerics;
using App.Core.Raid;
using Utils.Timer;

namespace App.Core.Investments.Stocks;

/// What a raid does to the shares: after a while they pay nothing, and none can be bought, until the fine is paid.
public sealed partial class StocksController
{
    private RaidEntityData? m_RaidEntityData;
    private bool m_WasIncomeLocked;

    public event Action? OnChangeReady;
    public string Key => FeatureName;
    public string NameLocalizationKey => "stock";
    public bool IsLocked => m_RaidEntityData is { IsLocked: true };
    public bool IsIncomeLocked => m_RaidEntityData is { IsLocked: true } raid && TimeMaster.UnixNow >= raid.IncomeLockDate;
    public bool IsReadyToLock => !IsLocked && m_Data.Stocks.Exists(stock => stock.Count > 0);

    public RaidEntityData? GetData() => m_RaidEntityData;

    public void SetData(RaidEntityData data)
    {
        m_RaidEntityData = data;
        m_BuyWindow.SetLockStatus(IsIncomeLocked);
    }

    public void SetRaidInfo(RaidInfo? raidInfo) => m_View.UpdateRaidInfo(raidInfo);

    public void Lock(bool locked, long incomeLockDate, BigInteger fine)
    {
        if (m_RaidEntityData is not { } raid) return;
        NoteReadiness(() =>
        {
            raid.IsLocked = locked;
            if (locked) (raid.IncomeLockDate, raid.Fine) = (incomeLockDate, fine);
        });
        m_BuyWindow.SetLockStatus(IsIncomeLocked);
    }

    private void EverySecond()
    {
        m_View.UpdateRaidTimer();
        if (IsIncomeLocked == m_WasIncomeLocked) return;
        m_WasIncomeLocked = IsIncomeLocked;
        m_BuyWindow.SetLockStatus(IsIncomeLocked);
    }

    /// Tells the raiders when the change made the shares worth a raid, or no longer.
    private void NoteReadiness(Action change)
    {
        var before = IsReadyToLock;
        change();
        if (IsReadyToLock != before) OnChangeReady?.Invoke();
    }
}

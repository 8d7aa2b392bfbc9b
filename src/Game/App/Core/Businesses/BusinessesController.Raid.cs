using System.Numerics;
using App.Core.Raid;
using Utils.Timer;

namespace App.Core.Businesses;

/// What a raid does to the businesses: after a while their income is locked until the fine is paid.
public sealed partial class BusinessesController
{
    private RaidEntityData? m_RaidEntityData;
    private RaidInfo? m_RaidInfo;
    private RaidInfo? m_KnownRaid;

    public event Action? OnChangeReady;
    public string Key => FeatureName;
    public string NameLocalizationKey => "business_title";
    public bool IsReadyToLock => !IsLocked && Count > 0 && GetIncomePerHour() > 0;
    public bool IsLocked => m_RaidEntityData is { IsLocked: true };
    public bool IsIncomeLocked => m_RaidEntityData is { IsLocked: true } raid && TimeMaster.UnixNow >= raid.IncomeLockDate;
    private RaidInfo? LockingRaid => IsIncomeLocked ? m_RaidInfo : null;

    public void SetData(RaidEntityData data) => m_RaidEntityData = data;
    public RaidEntityData? GetData() => m_RaidEntityData;

    public void SetRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidInfo = raidInfo;
        m_View.UpdateRaidInfo(raidInfo);
    }

    public void Lock(bool locked, long incomeLockDate, BigInteger fine)
    {
        if (m_RaidEntityData is not { } raid) return;
        NoteReadiness(() =>
        {
            raid.IsLocked = locked;
            if (locked) (raid.IncomeLockDate, raid.Fine) = (incomeLockDate, fine);
        });
        m_AlertController.UpdateAvailableAlertStatuses();
    }

    private void EverySecond()
    {
        m_View.SecondUpdate();
        TellRaid();
    }

    private void TellRaid()
    {
        if (LockingRaid == m_KnownRaid) return;
        m_KnownRaid = LockingRaid;
        NoteReadiness(() => m_Businesses.ForEach(business => business.SetRaidInfo(LockingRaid)));
        UpdateView();
        m_InfoWindow.SetRaidInfo(LockingRaid);
    }

    /// Tells the raiders when the change made the businesses worth a raid, or no longer.
    private void NoteReadiness(Action change)
    {
        var before = IsReadyToLock;
        change();
        if (IsReadyToLock != before) OnChangeReady?.Invoke();
    }
}

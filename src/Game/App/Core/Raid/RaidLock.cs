using System.Numerics;
using App.Core.SecondNotifier;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>Saved lock of a kind of income.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class RaidEntityData
{
    public long IncomeLockDate { get; set; }
    [field: JsonProperty("m_FineValue")] public BigInteger Fine { get; set; }
    public bool IsLocked { get; set; }
}

/// <summary>
/// What a raid does to one kind of income: a while later its money stops, until the fine is paid.
/// `isWorthIt` tells whether there is anything to raid; `show` gets the raid whose fine is to be paid, or none;
/// `onIncomeChanged` hears when the money stops and when it flows again.
/// </summary>
public sealed class RaidLock(Func<bool> isWorthIt, Action<RaidInfo?> show, Action onIncomeChanged)
{
    private RaidInfo? m_Raid;
    private bool m_WasReady, m_WasIncomeLocked;

    /// <summary>`IsReadyToLock` has changed: raids are planned anew.</summary>
    public event Action? OnChangeReady;

    /// <summary>The saved part. There is none while nobody raids.</summary>
    public RaidEntityData? Data
    {
        get;
        set
        {
            field = value;
            m_WasReady = IsReadyToLock;
            EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Update);
        }
    }

    /// <summary>The raid that has stopped the money, or none.</summary>
    public RaidInfo? LockingRaid => IsIncomeLocked ? m_Raid : null;
    public bool IsReadyToLock => !IsLocked && isWorthIt();
    public bool IsLocked => Data is { IsLocked: true };
    public bool IsIncomeLocked => Data is { IsLocked: true } data && TimeMaster.UnixNow >= data.IncomeLockDate;

    /// <summary>Moment until which income is paid: up to the lock.</summary>
    public long PaidUntil(long now) => Data is { IsLocked: true } data ? Math.Min(now, data.IncomeLockDate) : now;

    /// <summary>The money does not stop at once, even when that time has passed: what came in until then is still to be paid.</summary>
    public void Lock(RaidInfo raid)
    {
        if (Data == null) return;
        (Data.IsLocked, Data.IncomeLockDate, Data.Fine) = (true, raid.IncomeLockDate, raid.Fine);
        Show(raid);
        NoteReadiness();
    }

    public void Unlock()
    {
        if (Data != null) Data.IsLocked = false;
        Show(null);
        Update();
    }

    /// <summary>Every second, and whenever missed income was paid.</summary>
    public void Update()
    {
        NoteReadiness();
        if (m_WasIncomeLocked == IsIncomeLocked) return;
        m_WasIncomeLocked = !m_WasIncomeLocked;
        onIncomeChanged();
    }

    private void Show(RaidInfo? raid)
    {
        m_Raid = raid;
        show(raid);
    }

    private void NoteReadiness()
    {
        if (m_WasReady == IsReadyToLock) return;
        m_WasReady = !m_WasReady;
        OnChangeReady?.Invoke();
    }
}

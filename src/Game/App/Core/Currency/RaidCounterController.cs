using System.Collections;
using App.Core.Clicker.View;
using Common.ApplicationQuit.Signals;
using Utils.Timer;

namespace App.Core.Currency;

/// <summary>The common part of insurances and lawsuits: they count up to a limit, can be infinite for a while, and tell every change.</summary>
public abstract class RaidCounterController<TData> : Component, IControlEntity where TData : RaidCounterData
{
    [Inject] protected IDataManager m_DataManager = null!;
    [Inject] protected IEventManager m_EventManager = null!;
    private readonly LimitedCurrency m_Count;
    private TaskHandle? m_ExpiryCheck;

    protected RaidCounterController() =>
        m_Count = new(GetType().Name, () => Data?.Value ?? 0, value => { if (Data != null) Data.Value = value; });

    protected TData? Data { get; private set; }
    public bool IsInfinity { get; private set; }
    public abstract CurrencyValueInfo Info { get; }
    protected abstract void OnChangeValue(CurrencyValueInfo info);

    public void SetMaxValue(long max) { if (Data != null) Data.MaxValue = max; }
    protected bool IsEnough(long value) => m_Count.IsEnough(value);
    protected bool AddUpTo(long value, long max) => Told(Data != null && m_Count.Add(value, max));
    protected bool Take(long value) => Told(m_Count.Spend(value));

    public virtual OperationStatus Initing()
    {
        Data = m_DataManager.GetData<TData>();
        Data.WasCreatedJustNow = false;
        CheckInfinity(Data);
        OnChangeValue(Info);
        m_EventManager.Subscribe<GetFocusSignal>(this, CheckWhileInfinite);
        m_EventManager.Subscribe<LostFocusSignal>(this, () => m_ExpiryCheck?.Stop());
        CheckWhileInfinite();
        return OperationStatus.Done;
    }

    protected void BeInfinite(TData data, long duration)
    {
        data.InfinityEndDate = TimeMaster.UnixNow + duration;
        IsInfinity = true;
        CheckWhileInfinite();
    }

    /// <summary>An infinite time is over, or there is none at the start.</summary>
    protected virtual void OnNotInfinite(TData data, bool hasJustEnded) { }

    private void CheckInfinity(TData data)
    {
        var was = IsInfinity;
        IsInfinity = data.InfinityEndDate >= TimeMaster.UnixNow;
        if (!IsInfinity) OnNotInfinite(data, hasJustEnded: was);
    }

    private void CheckWhileInfinite()
    {
        if (IsInfinity && m_ExpiryCheck is not { IsFinished: false }) m_ExpiryCheck = StartTask(EverySecond(Data!));
    }

    private IEnumerator EverySecond(TData data)
    {
        while (IsInfinity)
        {
            yield return Wait.RealSeconds(1);
            CheckInfinity(data);
        }
        OnChangeValue(Info);
    }

    private bool Told(bool hasChanged)
    {
        if (hasChanged) OnChangeValue(Info);
        return hasChanged;
    }
}

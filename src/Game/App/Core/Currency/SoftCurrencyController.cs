using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;
using App.Core.SecondNotifier;
using Common.Analytics.AttributionEvents;
using Core.Currency.External.Signals;

namespace App.Core.Currency;

/// <summary>Owns the player's money. All earning and spending goes through it, and every change is told by a signal.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110)]
public sealed class SoftCurrencyController : Component, IControlEntity
{
    public const string CurrencyKey = "Soft";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private AttributionEventsController m_AttributionEventsController = null!;

    private SoftCurrencyData? m_SoftCurrencyData;
    private BigInteger m_Told;

    public string GetCurrencyKey() => CurrencyKey;

    /// <summary>In cents, in hand: what the counter shows.</summary>
    public BigInteger Value => Paid - Trickle.Left;
    /// <summary>With what still trickles in. Nothing before the start-up reached this controller.</summary>
    public BigInteger Paid => m_SoftCurrencyData?.Value ?? BigInteger.Zero;

    /// <summary>Wages can leave a debt, and what costs nothing can be had all the same.</summary>
    public bool IsEnough(BigInteger value) => value.IsZero || Value >= value;

    public void Add(BigInteger value)
    {
        if (m_SoftCurrencyData == null || m_DataManager.IsStartingOver) return;
        m_SoftCurrencyData.Value += value;
        TellChange();
    }

    /// <summary>False, and nothing changes, when there is too little. What still trickles in may be spent.</summary>
    public bool Spend(BigInteger value, bool withoutNotify = false)
    {
        if (m_SoftCurrencyData == null || m_DataManager.IsStartingOver || Paid < value) return false;
        m_SoftCurrencyData.Value -= value;
        TellChange();
        if (!withoutNotify) m_EventManager.TriggerEvent<SpentSoftCurrencySignal>();
        return true;
    }

    OperationStatus IControlEntity.Initing()
    {
        m_EventManager.Subscribe<GetSoftCurrencySignal, ISoftCurrencyView>(this, view => view.SetValue(Value));
        m_SoftCurrencyData = m_DataManager.GetData<SoftCurrencyData>();
        m_EventManager.Subscribe<SecondPassedSignal>(this, () => { if (Value != m_Told) TellChange(); });
        TellChange();
        return OperationStatus.Done;
    }

    private void TellChange()
    {
        // Wages or robbers may have taken it before it was in hand.
        if (Value < 0) Trickle.Stop();
        m_Told = Value;
        m_AttributionEventsController.TrySendEvent(AttributionEventsConstants.TargetFortune, Value / 100);
        m_EventManager.TriggerEvent<ChangeSoftCurrencySignal, BigInteger>(Value);
    }
}

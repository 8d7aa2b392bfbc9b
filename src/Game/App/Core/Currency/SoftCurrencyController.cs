using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;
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

    public string GetCurrencyKey() => CurrencyKey;

    /// <summary>The balance in cents; nothing before the start-up reached this controller.</summary>
    public BigInteger Value => m_SoftCurrencyData?.Value ?? BigInteger.Zero;

    /// <summary>A price of zero can always be paid, also with a debt that wages have left.</summary>
    public bool IsEnough(BigInteger value) => value.IsZero || Value >= value;

    public void Add(BigInteger value)
    {
        if (m_SoftCurrencyData == null || m_DataManager.IsStartingOver) return;
        m_SoftCurrencyData.Value += value;
        TellChange();
    }

    /// <summary>Answers false, and changes nothing, when there is too little.</summary>
    public bool Spend(BigInteger value, bool withoutNotify = false)
    {
        if (m_SoftCurrencyData == null || m_DataManager.IsStartingOver || !IsEnough(value)) return false;
        m_SoftCurrencyData.Value -= value;
        TellChange();
        if (!withoutNotify) m_EventManager.TriggerEvent<SpentSoftCurrencySignal>();
        return true;
    }

    OperationStatus IControlEntity.Initing()
    {
        m_EventManager.Subscribe<GetSoftCurrencySignal, ISoftCurrencyView>(this, view => view.SetValue(Value));
        m_SoftCurrencyData = m_DataManager.GetData<SoftCurrencyData>();
        TellChange();
        return OperationStatus.Done;
    }

    private void TellChange()
    {
        m_AttributionEventsController.TrySendEvent(AttributionEventsConstants.TargetFortune, Value / 100);
        m_EventManager.TriggerEvent<ChangeSoftCurrencySignal, BigInteger>(Value);
    }
}

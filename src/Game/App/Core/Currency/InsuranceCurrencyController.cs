using App.Core.Clicker.View;
using App.Core.Currency.External;
using Common.Data;
using Core.Currency.External;
using Utils.Timer;

namespace App.Core.Currency;

/// Counts the insurances against raids. For a while they can be infinite; then whoever asks must ask for that too.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110)]
public sealed class InsuranceCurrencyController : Component, IControlEntity, IResourceController
{
    private const string m_CurrencyKey = "Insurance";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    private InsuranceCurrencyData? m_Data;
    private readonly LimitedCurrency m_Insurances;
    private ExpiryCheck? m_ExpiryCheck;

    public InsuranceCurrencyController() =>
        m_Insurances = new(nameof(InsuranceCurrencyController), () => Value, value => { if (m_Data != null) m_Data.Value = value; });

    public string GetCurrencyKey() => m_CurrencyKey;
    public long Value => m_Data?.Value ?? 0;
    public long GetValue() => Value;
    public long InfinityEndDate => m_Data?.InfinityEndDate ?? 0;
    public bool CanBuyInfinity => m_Data?.CanBuyInfinity ?? true;
    public bool IsInfinity { get; private set; }

    public bool ReadyShowOffer
    {
        get => m_Data?.ReadyShowOffer ?? false;
        set { if (m_Data != null) m_Data.ReadyShowOffer = value; }
    }

    public void SetMaxValue(long max) { if (m_Data != null) m_Data.MaxValue = max; }
    public bool IsEnoughInsurance(long value) => m_Insurances.IsEnough(value);
    public bool Add(long value) => Told(m_Data != null && m_Insurances.Add(value, m_Data.MaxValue));
    public bool Spend(long value) => Told(m_Insurances.Spend(value));

    public void StartInfinity(long duration, bool canBuyInfinity, bool setToMaxValue)
    {
        if (m_Data == null) return;
        m_Data.InfinityEndDate = TimeMaster.UnixNow + duration;
        m_Data.CanBuyInfinity = canBuyInfinity;
        IsInfinity = true;
        m_ExpiryCheck!.StartWhenInfinite();
        if (setToMaxValue) m_Data.Value = m_Data.MaxValue;
        Tell();
    }

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<GetInsuranceCurrencySignal, IInsuranceCurrencyView>(this, view => view.SetValue(Info));
        m_Data = m_DataManager.GetData(nameof(InsuranceCurrencyData)).Object as InsuranceCurrencyData;
        if (m_Data == null)
        {
            Log.Error(null, "[InsuranceCurrencyController] unexpected error: m_InsuranceCurrencyData is not exist");
            return OperationStatus.Done;
        }
        m_Data.WasCreatedJustNow = false;
        CheckInfinity(withoutNotify: true);
        Tell();
        m_ExpiryCheck = new ExpiryCheck(this, m_EventManager, () => IsInfinity, () => CheckInfinity(false));
        m_ExpiryCheck.Init();
        return OperationStatus.Done;
    }

    protected override void OnDestroyed()
    {
        m_EventManager?.UnSubscribe<GetInsuranceCurrencySignal>(this);
        m_ExpiryCheck?.Dispose();
    }

    private CurrencyValueInfo Info => new(Value, m_Data?.MaxValue ?? 0, IsInfinity, CanBuyInfinity);

    private void CheckInfinity(bool withoutNotify)
    {
        var (was, data) = (IsInfinity, m_Data!);
        IsInfinity = data.InfinityEndDate >= TimeMaster.UnixNow;
        if (!IsInfinity)
        {
            data.CanBuyInfinity = true;
            if (was) data.ReadyShowOffer = true;
        }
        if (was != IsInfinity && !withoutNotify) Tell();
    }

    private bool Told(bool hasChanged)
    {
        if (hasChanged) Tell();
        return hasChanged;
    }

    private void Tell() => m_EventManager.TriggerEvent<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(Info);
}

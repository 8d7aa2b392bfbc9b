using App.Core.Clicker.View;
using App.Core.Currency.External;
using Common.Data;
using Utils.Timer;

namespace App.Core.Currency;

/// Counts the lawsuits against raiders. While they are infinite, none is used up.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110)]
public sealed class LawsuitCurrencyController : Component, IControlEntity
{
    private const string m_CurrencyKey = "Lawsuit";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    private LawsuitCurrencyData? m_Data;
    private readonly LimitedCurrency m_Lawsuits;
    private ExpiryCheck? m_ExpiryCheck;

    public LawsuitCurrencyController() =>
        m_Lawsuits = new(nameof(LawsuitCurrencyController), () => m_Data?.Value ?? 0, value => { if (m_Data != null) m_Data.Value = value; });

    public string GetCurrencyKey() => m_CurrencyKey;
    public bool IsInfinity { get; private set; }
    public CurrencyValueInfo GetValue() => new(m_Data?.Value ?? 0, m_Data?.MaxValue ?? 0);
    public void SetMaxValue(long max) { if (m_Data != null) m_Data.MaxValue = max; }
    public bool IsEnoughLawsuit(long value) => m_Lawsuits.IsEnough(value);

    /// `skipMaxValue`: rewards may lift the count above the limit.
    public bool Add(long value, bool skipMaxValue = false) =>
        IsInfinity || Told(m_Data != null && m_Lawsuits.Add(value, skipMaxValue ? long.MaxValue : m_Data.MaxValue));

    public bool Spend(long value) => IsInfinity || Told(m_Lawsuits.Spend(value));

    public void Restore()
    {
        if (m_Data == null || m_Data.Value >= m_Data.MaxValue) return;
        Log.Error(null, "RESTORE");
        m_Data.Value = m_Data.MaxValue;
        Tell();
    }

    public void StartInfinity(long duration)
    {
        if (m_Data == null) return;
        m_Data.InfinityEndDate = TimeMaster.UnixNow + duration;
        IsInfinity = true;
        m_ExpiryCheck!.StartWhenInfinite();
        m_Data.Value = m_Data.MaxValue;
    }

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<GetLawsuitCurrencySignal, ILawsuitCurrencyView>(this, view => view.SetValue(GetValue()));
        m_Data = m_DataManager.GetData(nameof(LawsuitCurrencyData)).Object as LawsuitCurrencyData;
        if (m_Data == null)
        {
            Log.Error(null, "[LawsuitCurrencyController] unexpected error: m_LawsuitCurrencyData is not exist");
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
        m_EventManager?.UnSubscribe<GetLawsuitCurrencySignal>(this);
        m_ExpiryCheck?.Dispose();
    }

    private void CheckInfinity(bool withoutNotify)
    {
        var was = IsInfinity;
        IsInfinity = m_Data!.InfinityEndDate >= TimeMaster.UnixNow;
        if (was != IsInfinity && !withoutNotify) Tell();
    }

    private bool Told(bool hasChanged)
    {
        if (hasChanged) Tell();
        return hasChanged;
    }

    private void Tell() => m_EventManager.TriggerEvent<ChangeLawsuitCurrencySignal, CurrencyValueInfo>(GetValue() with { IsInfinity = IsInfinity });
}

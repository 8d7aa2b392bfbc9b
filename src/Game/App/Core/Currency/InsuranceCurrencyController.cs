using App.Core.Clicker.View;
using App.Core.Currency.External;
using Core.Currency.External;
using Utils.Timer;

namespace App.Core.Currency;

/// <summary>Counts the insurances against raids. While they are infinite they can still be spent: whoever needs one asks for that first.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110)]
public sealed class InsuranceCurrencyController : RaidCounterController<InsuranceCurrencyData>, IResourceController
{
    private const string CurrencyKey = "Insurance";

    public string GetCurrencyKey() => CurrencyKey;
    public long Value => Data?.Value ?? 0;
    public long GetValue() => Value;
    public long InfinityEndDate => Data?.InfinityEndDate ?? 0;
    /// <summary>Seconds that the infinite time still lasts.</summary>
    public long SecondsLeft => Math.Max(0, InfinityEndDate - TimeMaster.UnixNow);
    public bool CanBuyInfinity => Data?.CanBuyInfinity ?? true;

    public bool ReadyShowOffer
    {
        get => Data?.ReadyShowOffer ?? false;
        set { if (Data != null) Data.ReadyShowOffer = value; }
    }

    public override CurrencyValueInfo Info => new(Value, Data?.MaxValue ?? 0, IsInfinity, CanBuyInfinity);
    protected override void OnChangeValue(CurrencyValueInfo info) => m_EventManager.TriggerEvent<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(info);

    public bool IsEnoughInsurance(long value) => IsEnough(value);
    public bool Add(long value) => AddUpTo(value, Data?.MaxValue ?? 0);
    public bool Spend(long value) => Take(value);

    public void StartInfinity(long duration, bool canBuyInfinity, bool setToMaxValue)
    {
        if (Data == null) return;
        Data.CanBuyInfinity = canBuyInfinity;
        if (setToMaxValue) Data.Value = Data.MaxValue;
        BeInfinite(Data, duration);
        OnChangeValue(Info);
    }

    protected override void OnNotInfinite(InsuranceCurrencyData data, bool hasJustEnded)
    {
        data.CanBuyInfinity = true;
        if (hasJustEnded) data.ReadyShowOffer = true;
    }

    public override OperationStatus Initing()
    {
        m_EventManager.Subscribe<GetInsuranceCurrencySignal, IInsuranceCurrencyView>(this, view => view.SetValue(Info));
        return base.Initing();
    }
}

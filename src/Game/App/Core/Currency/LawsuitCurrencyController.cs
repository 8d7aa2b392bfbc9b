using App.Core.Clicker.View;
using App.Core.Currency.External;

namespace App.Core.Currency;

/// <summary>Counts the lawsuits against raiders. While they are infinite, none is used up.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110)]
public sealed class LawsuitCurrencyController : RaidCounterController<LawsuitCurrencyData>
{
    private const string CurrencyKey = "Lawsuit";

    public string GetCurrencyKey() => CurrencyKey;
    public CurrencyValueInfo GetValue() => new(Data?.Value ?? 0, Data?.MaxValue ?? 0);

    public override CurrencyValueInfo Info => GetValue() with { IsInfinity = IsInfinity };
    protected override void OnChangeValue(CurrencyValueInfo info) => m_EventManager.TriggerEvent<ChangeLawsuitCurrencySignal, CurrencyValueInfo>(info);

    public bool IsEnoughLawsuit(long value) => IsEnough(value);
    /// <summary>`skipMaxValue`: rewards may lift the count above the limit.</summary>
    public bool Add(long value, bool skipMaxValue = false) => IsInfinity || AddUpTo(value, skipMaxValue ? long.MaxValue : Data?.MaxValue ?? 0);
    public bool Spend(long value) => IsInfinity || Take(value);

    public void Restore()
    {
        if (Data == null || Data.Value >= Data.MaxValue) return;
        Log.Error(null, "RESTORE");
        Data.Value = Data.MaxValue;
        OnChangeValue(Info);
    }

    public void StartInfinity(long duration)
    {
        if (Data == null) return;
        Data.Value = Data.MaxValue;
        BeInfinite(Data, duration);
    }

    public override OperationStatus Initing()
    {
        m_EventManager.Subscribe<GetLawsuitCurrencySignal, ILawsuitCurrencyView>(this, view => view.SetValue(GetValue()));
        return base.Initing();
    }
}

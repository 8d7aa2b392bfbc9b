using App.Core.Currency.External;

namespace App.Core.Clicker.View;

/// <summary>A counter with its limit. Infinity is a time in which the count does not matter.</summary>
public readonly record struct CurrencyValueInfo(long Value, long MaxValue, bool IsInfinity = false, bool CanBuyInfinity = false);

public interface IInsuranceCurrencyView { void SetValue(CurrencyValueInfo info); }
public interface ILawsuitCurrencyView { void SetValue(CurrencyValueInfo info); }

/// <summary>How many insurances are left: "2/4", or a sign of infinity.</summary>
public sealed class InsuranceCurrencyView(Text text, Node? infinityIcon = null) : Component, IInsuranceCurrencyView
{
    public void SetValue(CurrencyValueInfo info)
    {
        infinityIcon?.SetActive(info.IsInfinity);
        text.Content = info.IsInfinity && infinityIcon != null ? "" : $"{info.Value}/{info.MaxValue}";
    }

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetInsuranceCurrencySignal, IInsuranceCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(this, SetValue);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeInsuranceCurrencySignal>(this);
}

/// <summary>How many lawsuits are left.</summary>
public sealed class LawsuitCurrencyView(Text text) : Component, ILawsuitCurrencyView
{
    public void SetValue(CurrencyValueInfo info) => text.Content = $"{info.Value}/{info.MaxValue}";

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetLawsuitCurrencySignal, ILawsuitCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeLawsuitCurrencySignal, CurrencyValueInfo>(this, SetValue);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeLawsuitCurrencySignal>(this);
}

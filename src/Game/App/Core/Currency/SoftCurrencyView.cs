using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;

namespace App.Core.Currency;

/// The money counter on screen.
public sealed class SoftCurrencyView(Text text) : Component, ISoftCurrencyView
{
    private readonly SoftCurrencyFormatter m_Formatter = new(" ");

    public void SetValue(BigInteger value) => text.ShowSum(m_Formatter.Format(value), Look.Heading.Size);

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeSoftCurrencySignal>(this);
}

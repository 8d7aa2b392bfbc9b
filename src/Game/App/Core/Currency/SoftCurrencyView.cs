using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;

namespace App.Core.Currency;

/// The money counter on screen. Taps show at once; larger sums run in.
public sealed class SoftCurrencyView : Component, ISoftCurrencyView
{
    private const int SmallChange = 100;

    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private readonly RunningFigure m_Figure;

    public SoftCurrencyView(Text text) => m_Figure = new(this, value => text.ShowSum(m_Formatter.Format(value), Look.Heading.Size));

    public void SetValue(BigInteger value) => m_Figure.Set(value, smallest: BigInteger.Max(SmallChange, value / 50));

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeSoftCurrencySignal>(this);
}

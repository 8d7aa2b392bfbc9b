using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency.External;

namespace App.Core.Currency;

/// The money counter on screen.
public sealed class SoftCurrencyView(Text text) : Component, ISoftCurrencyView
{
    private const int LongestLine = 28;

    private readonly SoftCurrencyFormatter m_Formatter = new(" ");

    /// A sum that would be too small to read in one line stands in two.
    public void SetValue(BigInteger value)
    {
        var sum = m_Formatter.Format(value);
        var isLong = sum.Length > LongestLine;
        var middle = isLong ? sum.IndexOf(' ', sum.Length / 2) : -1;
        text.Size = isLong ? 34 : Look.Heading.Size;
        text.Content = middle < 0 ? sum : $"{sum[..middle]}\n{sum[(middle + 1)..]}";
    }

    protected override void OnStarted()
    {
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    }

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<ChangeSoftCurrencySignal>(this);
}

using System.Numerics;
using App.Core.Clicker.View;

namespace App.Core.Currency;

/// <summary>The money counter on screen. Taps show at once, larger sums run in, and the regular income trickles in.</summary>
public sealed class SoftCurrencyView : Component, ISoftCurrencyView, IEndlessMovement
{
    private const int SmallChange = 100;

    private readonly RunningFigure m_Figure;
    private readonly Text m_Text;
    private readonly float m_Size;
    private BigInteger? m_Value;
    private BigInteger m_OnItsWay;

    /// <summary>`show` writes the sum where it is not written in full.</summary>
    public SoftCurrencyView(Text text, Action<BigInteger>? show = null)
    {
        (m_Text, m_Size) = (text, text.Size);
        m_Figure = new(this, show ?? (value => text.ShowSum(value, m_Size)));
    }

    /// <summary>On the screen.</summary>
    public Vector2 Place => m_Text.Node.ToWorld(new Vector2(m_Text.Node.Rect.XMin, m_Text.Node.Rect.Center.Y));

    public void SetValue(BigInteger value)
    {
        m_Value = value;
        // Spent money has arrived.
        if (value < m_OnItsWay) m_OnItsWay = 0;
        m_Figure.Set(value - m_OnItsWay, smallest: BigInteger.Max(SmallChange, value / 50));
    }

    /// <summary>Money that was paid already, but is brought before the player's eyes: until then the counter shows what was there before.</summary>
    public void HoldBack(BigInteger sum)
    {
        if (m_Value < sum) return;
        m_OnItsWay = sum;
        if (m_Value is { } value) m_Figure.SetAtOnce(value - sum);
    }

    public void CountUp(double seconds)
    {
        if (m_OnItsWay.IsZero) return;
        m_OnItsWay = 0;
        if (m_Value is { } value) m_Figure.Set(value, smallest: 1, seconds);
    }

    void IEndlessMovement.Move(float seconds)
    {
        if (!Trickle.Left.IsZero && !m_Figure.IsRunning) EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    protected override void OnAttached() => this.FollowBalance();
}

using System.Numerics;
using App.Core.Income;

namespace App.Core.Currency;

/// <summary>The money counter on screen. Taps show at once, larger sums run in, and the regular income trickles in until the next one comes.</summary>
public sealed class SoftCurrencyView : Component, ISoftCurrencyView, IEndlessMovement
{
    private const int SmallChange = 100, Steps = 1000;

    private readonly RunningFigure m_Figure;
    private readonly Text m_Text;
    private BigInteger? m_Value;
    private BigInteger m_OnItsWay, m_Income;
    private double m_IncomeSince;

    public SoftCurrencyView(Text text)
    {
        m_Text = text;
        m_Figure = new(this, value => text.ShowSum(value, Look.Heading.Size));
    }

    /// <summary>On the screen.</summary>
    public Vector2 Place => m_Text.Node.ToWorld(new Vector2(m_Text.Node.Rect.XMin, m_Text.Node.Rect.Center.Y));

    public void SetValue(BigInteger value)
    {
        m_Value = value;
        // Spent money has arrived.
        if (value < m_OnItsWay + Trickling) m_OnItsWay = m_Income = 0;
        m_Figure.Set(value - m_OnItsWay - Trickling, smallest: BigInteger.Max(SmallChange, value / 50));
    }

    /// <summary>Money that was paid already, but is brought before the player's eyes: until then the counter shows what was there before.</summary>
    public void HoldBack(BigInteger sum)
    {
        if (m_Value < sum) return;
        m_OnItsWay = sum;
        if (m_Value is { } value) m_Figure.SetAtOnce(value - sum - Trickling);
    }

    public void CountUp(double seconds)
    {
        if (m_OnItsWay.IsZero) return;
        m_OnItsWay = 0;
        if (m_Value is { } value) m_Figure.Set(value - Trickling, smallest: 1, seconds);
    }

    // ---- the regular income

    /// <summary>What is still to be seen of it.</summary>
    private BigInteger Trickling =>
        m_Income * (int)(Steps * Math.Clamp(1 - (Runtime.RealSinceStart - m_IncomeSince) / IncomeController.Delay, 0, 1)) / Steps;

    void IEndlessMovement.Move(float seconds)
    {
        if (m_Income.IsZero || m_Figure.IsRunning || m_Value is not { } value) return;
        var left = Trickling;
        if (left.IsZero) m_Income = 0;
        m_Figure.SetAtOnce(value - m_OnItsWay - left);
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<RegularIncomeSignal, BigInteger>(this, income =>
        (m_Income, m_IncomeSince) = (BigInteger.Max(0, income), Runtime.RealSinceStart));

    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<RegularIncomeSignal>(this);

    protected override void OnAttached() => this.FollowBalance();
}

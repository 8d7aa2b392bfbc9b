using System.Numerics;

namespace App.Core.Currency;

/// <summary>The money counter on screen. Taps show at once, larger sums run in.</summary>
public sealed class SoftCurrencyView : Component, ISoftCurrencyView
{
    private const int SmallChange = 100;

    private readonly RunningFigure m_Figure;
    private readonly Text m_Text;
    private readonly float m_Size;
    private bool m_WasHidden;

    /// <summary>`show` writes the sum where it is not written in full.</summary>
    public SoftCurrencyView(Text text, Action<BigInteger>? show = null)
    {
        (m_Text, m_Size) = (text, text.Size);
        m_Figure = new(this, show ?? (value => text.ShowSum(value, m_Size)));
    }

    /// <summary>The figure's place on the screen.</summary>
    public Vector2 Place => m_Text.Node.ToWorld(new Vector2(m_Text.Node.Rect.XMin, m_Text.Node.Rect.Center.Y));

    /// <summary>Runs only to what comes or goes while the counter is seen.</summary>
    public void SetValue(BigInteger value)
    {
        if (m_WasHidden) m_Figure.SetAtOnce(value);
        else m_Figure.Set(value, smallest: BigInteger.Max(SmallChange, value / 50));
        m_WasHidden = false;
    }

    protected override void OnAttached() => this.FollowBalance();
    protected override void OnDisabled() => m_WasHidden = true;
}

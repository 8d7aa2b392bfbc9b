using System.Numerics;

namespace App.Core.Currency;

/// <summary>The money counter on screen. Taps show at once, larger sums run in.</summary>
public sealed class SoftCurrencyView : Component, ISoftCurrencyView
{
    private const int SmallChange = 100;
    private const double SecondsOfCoins = 0.6;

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

    /// <summary>Coins bring that sum in so many seconds: until then no counter shows it. Prices know the balance.</summary>
    public static void Await(BigInteger sum, double seconds)
    {
        var coins = Runtime.Current.State<Coins>();
        (coins.Sum, coins.Arrival) = (sum, Runtime.Current.Time + seconds);
        foreach (var counter in Runtime.Current.Scenes.FindAll<SoftCurrencyView>()) counter.Await(coins);
    }

    /// <summary>Runs only to what comes or goes while the counter is seen.</summary>
    public void SetValue(BigInteger value)
    {
        if (m_WasHidden)
        {
            m_Figure.SetAtOnce(value);
            if (Runtime.State<Coins>() is var coins && coins.Sum <= value) Await(coins);
        }
        else m_Figure.Set(value, smallest: BigInteger.Max(SmallChange, value / 50));
        m_WasHidden = false;
    }

    /// <summary>Shows the balance without the sum that came in last, and then counts that in.</summary>
    public Tween Run(BigInteger sum, double seconds) => m_Figure.Run(sum, seconds);

    protected override void OnAttached() => this.FollowBalance();
    protected override void OnDisabled() => m_WasHidden = true;

    private void Await(Coins coins)
    {
        if (coins.Arrival <= Runtime.Time) return;
        var run = Run(coins.Sum, SecondsOfCoins).Pause();
        CallLater(() => run.Play(), coins.Arrival - Runtime.Time);
    }

    /// <summary>Those that are in the air.</summary>
    private sealed class Coins
    {
        public BigInteger Sum;
        public double Arrival;
    }
}

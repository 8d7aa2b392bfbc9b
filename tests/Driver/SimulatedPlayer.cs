using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using Engine;

namespace Driver;

/// Something the player decided, and how long he had played by then. A purchase was paid for with the game's money.
public sealed record Deed(double At, string What, bool IsPurchase);

/// Plays like a person: taps five to six times a second, looks up once a second, buys what he can afford,
/// takes an offer now and then, leaves and comes back.
public sealed class SimulatedPlayer(GameDriver game, int seed = 1)
{
    private const double BetweenLooks = 1, BetweenOffers = 240;
    private const int FramesPerTap = 3;
    private static readonly string[] s_offers = ["income", "autoclicker", "instant_income"];

    private readonly Random m_random = new(seed);
    private double m_nextLook, m_nextOffer;
    private SoftCurrencyController? m_money;
    private BigInteger m_lastMoney;

    public List<Deed> Deeds { get; } = [];
    /// Seconds with the game on screen.
    public double Played { get; private set; }
    public int ClickerLevel => game.Get<ClickerController>().Level + 1;
    public BigInteger Money => (m_money.Alive() ? m_money : m_money = game.Get<SoftCurrencyController>()).Value;
    /// Cents, with all that was spent.
    public BigInteger Earned { get; private set; }

    /// The longest time in which he could buy nothing, and when it began.
    public (double Length, double After) LongestWait
    {
        get
        {
            double[] moments = [0, .. Deeds.Where(deed => deed.IsPurchase).Select(deed => deed.At), Played];
            return moments.Zip(moments.Skip(1), (from, to) => (to - from, from)).Max();
        }
    }

    public void Play(double seconds)
    {
        for (var end = Played + seconds; Played < end;)
        {
            if (Played >= m_nextLook)
            {
                LookAround();
                m_nextLook = Played + BetweenLooks;
            }
            TapTheButton();
        }
    }

    /// Closes the game and starts it again after that time.
    public void Leave(double seconds)
    {
        game.Restart(seconds);
        game.Play();
        CountMoney();
    }

    private void TapTheButton()
    {
        var length = 0.165 + 0.035 * m_random.NextDouble();
        var place = new Vector2(720 + m_random.Next(-60, 60), 1610 + m_random.Next(-60, 60));
        game.Host.Send(new HostEvent.PointerPressed(place));
        game.Host.Send(new HostEvent.PointerReleased(place));
        // The clicker's gauge wants more frames than a tap or two each second.
        for (var i = 0; i < FramesPerTap; i++) Wait(length / FramesPerTap);
    }

    private void LookAround()
    {
        // What covers the button comes first.
        while (Tap("Accept")) Wait(1);
        if (Tap("Upgrade")) Deeds.Add(new(Played, $"clicker level {ClickerLevel}", IsPurchase: true));
        if (Played >= m_nextOffer && Array.Find(s_offers, IsShown) is { } offer) Take(offer);
    }

    private void Take(string offer)
    {
        Tap(offer);
        Wait(0.5);
        // A ticket pays at once, a break takes its time.
        if (!Tap("Yes"))
            for (var waited = 0; waited < 15 && !Tap("Accept"); waited++) Wait(1);
        Deeds.Add(new(Played, $"offer {offer}", IsPurchase: false));
        m_nextOffer = Played + BetweenOffers;
    }

    private bool IsShown(string name) => game.Find(name) != null;

    private bool Tap(string name)
    {
        if (game.Find(name) is not { } node) return false;
        game.Tap(node);
        Played += 2.0 / 60;
        CountMoney();
        return true;
    }

    private void Wait(double seconds)
    {
        game.Pass(seconds);
        Played += seconds;
        CountMoney();
    }

    private void CountMoney()
    {
        var money = Money;
        if (money > m_lastMoney) Earned += money - m_lastMoney;
        m_lastMoney = money;
    }
}

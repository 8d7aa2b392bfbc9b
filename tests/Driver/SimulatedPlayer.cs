using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Clicker.Dto;
using App.Core.Currency;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using Common.Data;
using Engine;

namespace Driver;

/// Something the player decided, and how long he had played by then. A purchase was paid for with the game's money.
public sealed record Deed(double At, string What, bool IsPurchase);

/// Plays like a person: taps five to six times a second, looks up once a second, buys what he can afford,
/// takes an offer now and then, leaves and comes back.
public sealed partial class SimulatedPlayer
{
    private const float TapsPerSecond = 5.5f;
    private const double BetweenLooks = 1, BetweenOffers = 240;
    private const int FramesPerTap = 2;
    private static readonly string[] s_offers = ["income", "autoclicker", "instant_income"];

    private readonly GameDriver m_game;
    private readonly Random m_random;
    private readonly (BusinessDto Type, double Income)[] m_companyTypes;
    private double m_nextLook, m_nextOffer, m_lastChoice;
    private SoftCurrencyController m_money = null!;
    private BusinessesController m_businesses = null!;
    private ClickerController m_clicker = null!;
    private IReadOnlyList<ClickerLevelDto> m_clickerLevels = [];
    private BigInteger m_lastMoney;

    public SimulatedPlayer(GameDriver game, int seed = 1)
    {
        (m_game, m_random, m_companyTypes) = (game, new Random(seed), ReadCompanyTypes(game));
        SitDown();
    }

    public List<Deed> Deeds { get; } = [];
    /// Seconds with the game on screen.
    public double Played { get; private set; }
    public int ClickerLevel => m_clicker.Level + 1;
    public BigInteger Money => m_money.Value;
    /// Cents, with all that was spent.
    public BigInteger Earned { get; private set; }

    /// The longest time in which he bought nothing, and when it began.
    public (double Length, double After) LongestSaving
    {
        get
        {
            double[] moments = [0, .. Deeds.Where(deed => deed.IsPurchase).Select(deed => deed.At), Played];
            return moments.Zip(moments.Skip(1), (from, to) => (to - from, from)).Max();
        }
    }

    /// The longest time in which he could afford nothing and was offered nothing.
    public double LongestWithoutChoice { get; private set; }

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
        BuyShares();
        m_game.Restart(seconds);
        m_game.Play();
        SitDown();
        SellShares();
    }

    private void SitDown()
    {
        (m_money, m_businesses, m_clicker, m_stocks) = (m_game.Get<SoftCurrencyController>(), m_game.Get<BusinessesController>(), m_game.Get<ClickerController>(), m_game.Get<StocksController>());
        m_estates = m_game.Get<EstateController>();
        m_clickerLevels = m_game.Get<MainDataManager>().GetData<ClickerData>().Levels;
        CountMoney();
    }

    private void TapTheButton()
    {
        var length = (0.9 + 0.2 * m_random.NextDouble()) / TapsPerSecond;
        var place = new Vector2(720 + m_random.Next(-60, 60), 1610 + m_random.Next(-60, 60));
        m_game.Host.Send(new HostEvent.PointerPressed(place));
        m_game.Host.Send(new HostEvent.PointerReleased(place));
        // The clicker's gauge wants more frames than a tap or two each second.
        for (var i = 0; i < FramesPerTap; i++) Wait(length / FramesPerTap);
    }

    private void LookAround()
    {
        PutAwayPopups();
        if (Wishes().Any(wish => wish.Price <= Money) || Array.Exists(s_offers, offer => Find(offer) != null)) m_lastChoice = Played;
        LongestWithoutChoice = Math.Max(LongestWithoutChoice, Played - m_lastChoice);
        while (Next is { } wish && wish.Price <= Money)
        {
            wish.Buy();
            Deeds.Add(new(Played, wish.Name, IsPurchase: true));
        }
        foreach (var offer in s_offers) TryTake(offer);
    }

    private void PutAwayPopups()
    {
        while (Tap("Accept")) Wait(1);
    }

    private void TryTake(string offer)
    {
        if (Played < m_nextOffer || !Tap(offer)) return;
        Wait(0.5);
        // A ticket pays at once, a break takes its time.
        if (!Tap("Yes"))
            for (var waited = 0; waited < 15 && !Tap("Accept"); waited++) Wait(1);
        Deeds.Add(new(Played, $"offer {offer}", IsPurchase: false));
        m_nextOffer = Played + BetweenOffers;
    }

    /// What something else covers is not for him.
    private Node? Find(string name) => m_game.Find(name) is { } node && m_game.IsReachable(node) ? node : null;

    private bool Tap(string name)
    {
        if (Find(name) is not { } node) return false;
        m_game.Tap(node);
        Played += 2.0 / 60;
        CountMoney();
        return true;
    }

    private void Wait(double seconds)
    {
        m_game.Pass(seconds);
        Played += seconds;
        CountMoney();
    }

    private void CountMoney()
    {
        // A share is worth what it costs.
        var money = Money + m_stocks.GetOwnedStocksValue();
        if (money > m_lastMoney) Earned += money - m_lastMoney;
        m_lastMoney = money;
    }
}

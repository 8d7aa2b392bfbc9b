using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Income;
using Common.Advertisement;
using Engine;

namespace Driver;

/// <summary>Something the player decided, and how long he had played by then. What he bought had a price.</summary>
public sealed record Deed(double At, string What, BigInteger Price = default);

/// <summary>
/// Plays like a person: taps the coin, looks up once a second, takes a break now and then, leaves and comes back.
/// He buys what has earned its price back first, waiting time included. What there is to buy his habits know.
/// </summary>
public sealed class SimulatedPlayer : Hands
{
    private const double BetweenLooks = 1;
    /// <summary>Breaks that he takes at once after some hours away.</summary>
    private const int SavedBreaks = 6;
    /// <summary>Part of a day in which he expects to tap on the first one; businesses earn day and night.</summary>
    private const double FirstShareOfTapping = 0.35;
    /// <summary>Hours of tapping that an offer beside the coin brings: it triples the taps of a minute.</summary>
    private const double WorthOfAnOffer = 2.0 / 60;
    /// <summary>Seconds without anything new after which he treats himself to something, and in which he must be able to pay for it.</summary>
    private const double Patience = 120, Treat = 480;
    /// <summary>The clicker's gauge wants more frames than a tap or two each second.</summary>
    private const int FramesPerTap = 2;

    private readonly Random m_random;
    private readonly DateTimeOffset m_start;
    private SoftCurrencyController m_money = null!;
    private IncomeController m_income = null!;
    private ClickerController m_clicker = null!;
    private ClickerData m_clickerData = null!;
    private IReadOnlyList<Habit> m_habits = [];
    private BigInteger m_lastMoney;
    private double m_nextLook, m_nextBreak, m_lastChoice, m_lastNews;

    public SimulatedPlayer(GameDriver game, int seed = 1, Temper? temper = null) : base(game)
    {
        (m_random, m_start, Temper) = (new Random(seed), game.Game.Host.UtcNow, temper ?? new());
        SitDown();
    }

    public Temper Temper { get; }

    /// <summary>All that he knows something of.</summary>
    public IReadOnlyList<Habit> Habits => m_habits;
    public List<Deed> Deeds { get; } = [];
    public Ledger Ledger { get; } = new();
    public bool HasDone(string what) => Deeds.Exists(deed => deed.What == what);
    public int ClickerLevel => m_clicker.Level + 1;
    public BigInteger Money => m_money.Value;
    /// <summary>Cents, with all that was spent.</summary>
    public BigInteger Earned { get; private set; }
    /// <summary>The longest time in which he could pay for nothing and was offered nothing.</summary>
    public double LongestWithoutChoice { get; private set; }

    // ---- what he earns an hour, in cents

    public double IncomePerHour => (double)m_income.GetIncomePerHour();
    public double TapIncome => TapIncomeAt(m_clicker.Level);
    /// <summary>Gain of a higher clicker level in the long run.</summary>
    public double GainOfTapping(int level) => ShareOfTapping * (TapIncomeAt(level) - TapIncome);
    /// <summary>From the second day on he knows how much he taps.</summary>
    private double ShareOfTapping => (Game.Game.Host.UtcNow - m_start) is { TotalDays: >= 1 } time ? Played / time.TotalSeconds : FirstShareOfTapping;
    private double TapIncomeAt(int level) =>
        (double)m_clickerData.Levels[level].Payments.At(Temper.TapsPerSecond / TapSpeed.MaxClicksPerSecond) * Temper.TapsPerSecond * 3600;
    /// <summary>Income of an hour in which he plays.</summary>
    public double Pace => Math.Max(1, IncomePerHour + TapIncome);

    // ---- visits

    public void Play(double seconds)
    {
        for (var end = Played + seconds; Played < end;)
        {
            if (Played >= m_nextLook)
            {
                LookAround();
                m_nextLook = Played + BetweenLooks;
            }
            if (Temper.StopsTapping && IncomePerHour > TapIncome) Wait(BetweenLooks);
            else TapTheCoin();
        }
    }

    /// <summary>Closes the game and starts it again at that time.</summary>
    public void Leave(DateTimeOffset until)
    {
        foreach (var habit in m_habits) habit.Leave();
        Ledger.Note(Game);
        Game.Restart(Math.Max(0, (until - Game.Host.UtcNow).TotalSeconds));
        Game.Play();
        SitDown();
        m_nextBreak = Played - (SavedBreaks - 1) * Temper.SecondsBetweenBreaks;
        foreach (var habit in m_habits) habit.Return();
    }

    private void SitDown()
    {
        (m_money, m_income, m_clicker, m_clickerData) =
            (Game.Get<SoftCurrencyController>(), Game.Get<IncomeController>(), Game.Get<ClickerController>(), Game.Get<ClickerData>());
        m_habits =
        [
            new ClickerHabit(this), new OpeningHabit(this), new MergeHabit(this), new UpgradeHabit(this), new BoostHabit(this),
            new FleetHabit(this), new JewelryHabit(this), new MiningHabit(this), new CinemaHabit(this), new BankHabit(this), new ClubHabit(this),
            new EstateHabit(this), new ShareHabit(this), new QuestHabit(this), new RaidHabit(this),
        ];
        Pass(0);
    }

    public void GoToTheCoin()
    {
        if (Sees("Clicker/Tap")) return;
        CloseWindows();
        Do("ClickerToggle");
    }

    private void TapTheCoin()
    {
        GoToTheCoin();
        var coin = Game.Find("Clicker/Tap")!;
        var place = coin.ToWorld(coin.Rect.Center) + new Vector2(m_random.Next(-60, 60), m_random.Next(-60, 60));
        Game.Host.Send(new HostEvent.PointerPressed(place));
        Game.Host.Send(new HostEvent.PointerReleased(place));
        var length = (0.9 + 0.2 * m_random.NextDouble()) / Temper.TapsPerSecond;
        for (var i = 0; i < FramesPerTap; i++) Wait(length / FramesPerTap);
    }

    // ---- decisions

    private void LookAround()
    {
        AnswerVisitors();
        foreach (var habit in m_habits) habit.Tend();
        var wishes = Wishes;
        if (wishes.Exists(wish => wish.Price <= Money) || Offer != null) m_lastChoice = Played;
        LongestWithoutChoice = Math.Max(LongestWithoutChoice, Played - m_lastChoice);
        for (; BestOf(wishes) is { } wish && wish.Price <= Money; wishes = Wishes)
        {
            wish.Buy();
            if (wish.IsNew) m_lastNews = Played;
            Note(wish.Name, wish.Price);
            Ledger.Note(Game);
        }
        if (Temper.TakesBreaks) TakeBreaks();
    }

    /// <summary>What is offered beside the coin.</summary>
    private string? Offer => Game.Shown.Select(node => node.Get<ClickerRewardButton>()?.Key).OfType<string>().FirstOrDefault(Sees);

    private List<Wish> Wishes => [.. m_habits.SelectMany(habit => habit.Wishes).Where(wish => wish.Gain > 0)];

    private Wish? BestOf(List<Wish> wishes) =>
        (Played < m_lastNews + Patience ? null : wishes.Where(wish => wish.IsNew && (double)wish.Price < Pace * Treat / 3600).MinBy(wish => wish.Price))
        ?? wishes.MinBy(HoursUntilEarnedBack);

    private double HoursUntilEarnedBack(Wish wish) => Math.Max(0, (double)(wish.Price - Money)) / Pace + (double)wish.Price / wish.Gain;

    /// <summary>
    /// Takes what is offered beside the coin while most of his money comes from tapping; then what raises his businesses, when it is worth more.
    /// </summary>
    private void TakeBreaks()
    {
        while (Played >= m_nextBreak)
        {
            var best = 4 * m_clicker.TotalEarnings > 3 * Earned ? null : m_habits.SelectMany(habit => habit.Shortcuts).MaxBy(shortcut => shortcut.Worth);
            if (best?.Worth > WorthOfAnOffer * TapIncome) best.Take();
            else if (Offer is { } offer) Take(offer);
            else return;
            m_nextBreak = Math.Max(m_nextBreak, Played - SavedBreaks * Temper.SecondsBetweenBreaks) + Temper.SecondsBetweenBreaks;
        }
    }

    /// <summary>Pays with a ticket, or sits through a break.</summary>
    public void Take(string shortcut)
    {
        Do(shortcut);
        if (Game.Find("Yes") != null) Wait(1);
        // The question goes when the time of what is offered ends.
        if (Sees("Yes")) Do("Yes");
        for (var ads = Game.Get<AdsController>(); ads.IsShowing;) Wait(1);
        Note(shortcut);
    }

    /// <summary>Something he did without weighing it against other things.</summary>
    public void Note(string deed, BigInteger price = default) => Deeds.Add(new(Played, deed, price));

    protected override void Pass(double seconds)
    {
        base.Pass(seconds);
        var money = m_habits.Aggregate(Money, (sum, habit) => sum + habit.Savings);
        if (money > m_lastMoney) Earned += money - m_lastMoney;
        m_lastMoney = money;
    }
}

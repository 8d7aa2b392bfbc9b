using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Income;
using Engine;

namespace Driver;

/// <summary>Something the player decided, and how long he had played by then. A purchase was paid for with the game's money.</summary>
public sealed record Deed(double At, string What, bool IsPurchase, BigInteger Price = default);

/// <summary>
/// Plays like a person: taps five to six times a second, looks up once a second, buys what he can afford,
/// takes an offer now and then, leaves and comes back. What there is to buy his habits know.
/// </summary>
public sealed class SimulatedPlayer
{
    public const float TapsPerSecond = 5.5f;
    /// <summary>Between two visits.</summary>
    public const double HoursAway = 6;
    /// <summary>The tab with the button.</summary>
    public const string Button = "ClickerToggle";
    private const double BetweenLooks = 1, BetweenOffers = 240;
    /// <summary>So many breaks he takes at once after some hours away.</summary>
    private const int SavedBreaks = 6;
    /// <summary>In hours of his whole income.</summary>
    private const double WorthABreak = 0.05, WorthATap = 0.03;
    /// <summary>After more of them a sensible one leaves small things for another time.</summary>
    private const int FewTaps = 30;
    /// <summary>In seconds. Everybody tries everything at first.</summary>
    private const double Curious = 3600;
    /// <summary>
    /// Then, after so many seconds without anything new, he saves for the next new thing, if that costs no more than so many hours of all he earns,
    /// or a quarter of them for what is only pretty.
    /// </summary>
    private const double Patient = 150, InReach = 0.2;
    private const int VisitsRemembered = 4;
    private const int FramesPerTap = 2;
    /// <summary>To see what a tap has opened, and where to tap next.</summary>
    private const double TimeForATap = 0.8;
    private static readonly string[] s_tabs = [Button, "BusinessesToggle", "InvestmentsToggle", "ItemsToggle"];
    private static readonly string[] s_presents = ["SpecialOfferPopup", "ExpansionWindow", "ChoiceOfThreePopup"];
    private static readonly string[] s_offers = ["income", "autoclicker", "instant_income"];
    private static readonly Type[] s_habits = [.. typeof(Habit).Assembly.GetTypes()
        .Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(Habit)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)];

    private readonly Random m_random;
    private readonly bool m_isSensible, m_takesBreaks;
    private int m_taps;
    private double m_nextLook, m_nextOffer, m_lastChoice, m_lastNews;
    private SoftCurrencyController m_money = null!;
    private IncomeController m_income = null!;
    private ClickerController m_clicker = null!;
    private IReadOnlyList<Habit> m_habits = [];
    private BigInteger m_lastMoney;
    private readonly Queue<(DateTimeOffset At, BigInteger Earned)> m_visits = [];

    /// <summary>One does all there is; a sensible one what is worth his taps.</summary>
    public SimulatedPlayer(GameDriver game, int seed = 1, bool isSensible = false, float speed = TapsPerSecond, bool takesBreaks = true)
    {
        (Game, m_random, m_isSensible, Speed, m_takesBreaks) = (game, new Random(seed), isSensible, speed, takesBreaks);
        SitDown();
    }

    public GameDriver Game { get; }
    /// <summary>Taps a second.</summary>
    public float Speed { get; }
    /// <summary>What he knows of each feature.</summary>
    public IReadOnlyList<Habit> Habits => m_habits;

    public List<Deed> Deeds { get; } = [];
    public Ledger Ledger { get; } = new();
    public bool HasDone(string what) => Deeds.Exists(deed => deed.What == what);
    /// <summary>Seconds with the game on screen.</summary>
    public double Played { get; private set; }
    /// <summary>Without those on the button, and for what a ticket or a break pays.</summary>
    public List<int> TapsOfVisits { get; } = [];
    /// <summary>He does what is worth his taps, and not all there is.</summary>
    public bool IsSensible => m_isSensible && !IsCurious;
    public bool IsCurious => Played <= Curious;
    public int ClickerLevel => m_clicker.Level + 1;
    public BigInteger Money => m_money.Value;
    /// <summary>Cents, with all that was spent.</summary>
    public BigInteger Earned { get; private set; }

    /// <summary>The longest time in which he bought nothing, and when it began.</summary>
    public (double Length, double After) LongestSaving
    {
        get
        {
            double[] moments = [0, .. Deeds.Where(deed => deed.IsPurchase).Select(deed => deed.At), Played];
            return moments.Zip(moments.Skip(1), (from, to) => (to - from, from)).Max();
        }
    }

    /// <summary>The longest time in which he could afford nothing and was offered nothing.</summary>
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

    /// <summary>Closes the game and starts it again at that time.</summary>
    public void Leave(DateTimeOffset until)
    {
        foreach (var habit in m_habits) habit.Leave();
        TapsOfVisits.Add(m_taps);
        m_taps = 0;
        Ledger.Note(Game);
        if (m_visits.Count == VisitsRemembered) m_visits.Dequeue();
        m_visits.Enqueue((Game.Host.UtcNow, Earned));
        Game.Restart(Math.Max(0, (until - Game.Host.UtcNow).TotalSeconds));
        Game.Play();
        SitDown();
        PutAwayPopups();
        m_nextOffer = Played - (SavedBreaks - 1) * BetweenOffers;
        foreach (var habit in m_habits) habit.Return();
    }

    private void SitDown()
    {
        (m_money, m_income, m_clicker) = (Game.Get<SoftCurrencyController>(), Game.Get<IncomeController>(), Game.Get<ClickerController>());
        m_habits = [.. s_habits.Select(type => (Habit)Activator.CreateInstance(type, this)!)];
        CountMoney();
    }

    private void TapTheButton()
    {
        Do(Button);
        var length = (0.9 + 0.2 * m_random.NextDouble()) / Speed;
        var place = new Vector2(720 + m_random.Next(-60, 60), 1610 + m_random.Next(-60, 60));
        Game.Host.Send(new HostEvent.PointerPressed(place));
        Game.Host.Send(new HostEvent.PointerReleased(place));
        // The clicker's gauge wants more frames than a tap or two each second.
        for (var i = 0; i < FramesPerTap; i++) Wait(length / FramesPerTap);
    }

    private void LookAround()
    {
        PutAwayPopups();
        foreach (var habit in m_habits) habit.Tend();
        var wishes = Wishes;
        if (wishes.Exists(wish => wish.Price <= Money) || Array.Exists(s_offers, Sees)) m_lastChoice = Played;
        LongestWithoutChoice = Math.Max(LongestWithoutChoice, Played - m_lastChoice);
        for (; BestOf(wishes) is { } wish && wish.Price <= Money; wishes = Wishes)
        {
            wish.Buy();
            if (wish.IsNew) m_lastNews = Played;
            Deeds.Add(new(Played, wish.Name, IsPurchase: true, wish.Price));
            Ledger.Note(Game);
        }
        if (IsTapperStill) Do(Button);
        if (IsTapperStill && s_offers.FirstOrDefault(Sees) is { } present)
        {
            if (HasABreak) Take(present);
        }
        else while (HasABreak && Shortcuts.MaxBy(shortcut => shortcut.Worth) is { } best && best.Worth > WorthABreak * IncomePerHour)
        {
            var taps = m_taps;
            best.Take();
            m_taps = taps;
        }
    }

    public double IncomePerHour => (double)m_income.GetIncomePerHour();
    /// <summary>With what he taps, as long as that counts.</summary>
    public double PayPerHour => IncomePerHour + (IsCurious || IsTapperStill ? m_habits.OfType<ClickerHabit>().Single().TapIncome() : 0);

    /// <summary>What he really earned in an hour since he came some visits ago: films and jewels pay in lumps.</summary>
    private double Pace =>
        m_visits.TryPeek(out var visit) && (Game.Host.UtcNow - visit.At).TotalHours is > 1 and var hours ? (double)(Earned - visit.Earned) / hours : 0;

    /// <summary>Tapping brings more than all he owns.</summary>
    private bool IsTapperStill => m_habits.OfType<ClickerHabit>().Single().TapIncome() > (double)m_income.GetIncomePerHour();

    /// <summary>How much more of a business he expects because of its boosts.</summary>
    public double Boosted => IsTapperStill ? 1 : 2;

    private List<Wish> Wishes
    {
        get
        {
            List<Wish> all = [.. m_habits.SelectMany(habit => habit.Wishes)];
            if (!IsSensible) return all;
            var great = all.FindAll(wish => wish.Worth > wish.Taps * WorthATap * IncomePerHour);
            return m_taps < FewTaps && !great.Exists(wish => wish.Price <= Money) ? all : great;
        }
    }

    private IEnumerable<Shortcut> Shortcuts => m_habits.SelectMany(habit => habit.Shortcuts);

    /// <summary>The wish that has paid for itself first, with the time until he can afford it.</summary>
    private Wish? BestOf(IEnumerable<Wish> wishes)
    {
        var (money, income) = ((double)Money, Math.Max(PayPerHour, Pace));
        if (IsCurious && Played > m_lastNews + Patient
            && wishes.Where(wish => wish.IsNew || wish.LeadsToNews)
                .Where(wish => (double)wish.Price < (24 * wish.Gain > (double)wish.Price ? InReach : InReach / 4) * PayPerHour)
                .MinBy(wish => wish.Price) is { } news) return news;
        return wishes.Where(wish => wish.Gain > 0 || wish.Price <= 0)
            .MinBy(wish => Math.Max(0, (double)wish.Price - money) / income + (wish.Price <= 0 ? 0 : (double)wish.Price / wish.Gain));
    }

    private void PutAwayPopups()
    {
        for (var i = 0; i < 20 && (Tap("Accept")
            || Tap("RaidPackView/Frame/Close")
            || Tap(Game.Find("QuestsView")?.GetAllInChildren<Button>().FirstOrDefault(button => button.Node.Name == "Get")?.Node)
            || (s_presents.Any(popup => Game.Find(popup) != null) && (Tap("Buy all") || Tap("Buy")))
            || (Game.Find("SkipItOfferView") != null && Tap("Close"))); i++) Wait(1);
    }

    private bool HasABreak => m_takesBreaks && Played >= m_nextOffer;

    /// <summary>Pays with a ticket or a break.</summary>
    public void Take(string offer)
    {
        ScrollTo(() => Game.Find(offer));
        m_nextOffer = Math.Max(m_nextOffer, Played - SavedBreaks * BetweenOffers) + BetweenOffers;
        if (!Tap(offer)) return;
        // What has just come up takes no tap at first.
        Wait(1);
        SitThrough();
        Deeds.Add(new(Played, $"offer {offer}", IsPurchase: false));
    }

    /// <summary>A ticket ends a break at once.</summary>
    public void SitThrough()
    {
        for (var waited = 0; waited < 15 && Sees("Decline") && !Tap("Accept"); waited++) Wait(1);
    }

    /// <summary>He did it without weighing it against other things.</summary>
    public void Note(string deed) => Deeds.Add(new(Played, deed, IsPurchase: true));

    /// <summary>Money that comes in meanwhile is none that he has earned.</summary>
    public void WithoutEarning(Action action)
    {
        var earned = Earned;
        action();
        Earned = earned;
    }

    /// <summary>What something else covers is not for him.</summary>
    private Node? Reach(Node? node) => node != null && Game.IsReachable(node) ? node : null;
    public bool Sees(string name) => Reach(Game.Find(name)) != null;

    public void Do(string name)
    {
        if (!s_tabs.Contains(name)) Do(name, () => Game.Find(name));
        // What is celebrated takes the first tap.
        else for (var tries = 0; tries < 5 && Game.Find(name)?.Get<Toggle>() is not { IsOn: true }; tries++) Do(name, () => Game.Find(name));
    }

    /// <summary>For what has no name of its own.</summary>
    public void Do(string name, Func<Node?> find)
    {
        PutAwayPopups();
        ScrollTo(find);
        if (!Tap(find()))
        {
            // Something has just come up, such as an explanation, or a notice runs over it.
            for (var waited = 0; waited < 8 && Reach(find()) == null; waited++)
            {
                if (Game.Find("InfoScreen") != null) Tap("CloseButton");
                Wait(1);
                PutAwayPopups();
                // An explanation that a present had covered is there again.
                if (Game.Find("InfoScreen") != null) Tap("CloseButton");
                // What came up may have brought the list back to its beginning.
                if (find() != null) ScrollTo(find);
            }
            if (!Tap(find())) throw new InvalidOperationException($"he cannot tap {name}; there is: {string.Join(" | ", Game.Texts)}");
        }
        Wait(TimeForATap);
    }

    public void Write(string field, string text)
    {
        Do(field);
        Game.Type(text);
        Wait(0.5);
    }

    /// <summary>What a list hides he looks for. A long one has no rows where nobody looks.</summary>
    private void ScrollTo(Func<Node?> find)
    {
        for (var tries = 0; tries < 30; tries++)
        {
            var node = find();
            if (node != null && Game.IsReachable(node))
            {
                // The list has to come to rest.
                if (tries > 0) Wait(0.7);
                return;
            }
            if ((node == null
                ? Game.Shown.LastOrDefault(shown => shown.Get<ScrollView>() is { Vertical: true })
                : node.GetInParents<ScrollView>()?.Node) is not { } list) return;
            var middle = list.ToWorld(list.Rect.Center);
            var away = node == null ? 0 : node.ToWorld(node.Rect.Center).Y - middle.Y;
            var steps = (node == null || away < 0 ? -1 : 1) * (node == null || Math.Abs(away) > 2 * list.Rect.Size.Y ? 4 : 1);
            Game.Roll(list, new Vector2(0, steps));
            Wait(0.3);
        }
    }

    private bool Tap(string name) => Tap(Game.Find(name));

    private bool Tap(Node? target)
    {
        if (Reach(target) is not { } node) return false;
        Game.Tap(node);
        m_taps++;
        Played += 2.0 / 60;
        CountMoney();
        return true;
    }

    /// <summary>Until he is back at the tabs.</summary>
    public void CloseWindows()
    {
        for (var i = 0; i < 10 && !Sees(Button); i++)
        {
            // A present that has just come up is none of them.
            PutAwayPopups();
            Game.Press(Key.Escape);
            m_taps++;
            Wait(1);
        }
    }

    public void Wait(double seconds)
    {
        Game.Pass(seconds);
        Played += seconds;
        CountMoney();
    }

    private void CountMoney()
    {
        var money = m_habits.Aggregate(Money, (sum, habit) => sum + habit.Savings);
        if (money > m_lastMoney) Earned += money - m_lastMoney;
        m_lastMoney = money;
    }
}

/*
 * Checks when the game asks for a rating and where the answer leads. Each test calls Start once to
 * begin, then again with some time away, and SpendMoney gives the occasion for the question.
 * IsAsked tells by the view on screen whether it came. Addresses that the game opens are collected
 * by the driver's host, and Review plays the system's own rating dialog.
 */
using App.Core.Currency;
using App.Core.RateUs.Scripts;
using App.Core.UI.Windows.InfoPopup;
using Common.EventManager;
using Common.KeyMaster;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

public sealed class RateUsTests : IDisposable
{
    private const double Day = 86400;
    private readonly GameDriver m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_question_comes_after_one_three_and_five_days_and_then_never_again()
    {
        Start();
        SpendMoney();
        Assert.False(IsAsked);
        // Each pair is a moment just too early and the day on which the question is due, counted
        // from the previous question: 2.9 days bring nothing, 0.1 more make 3.
        foreach (var (tooEarly, days) in new[] { (0.9, 1), (2.9, 3), (4.9, 5) })
        {
            Start(tooEarly * Day);
            SpendMoney();
            Assert.False(IsAsked);
            Start((days - tooEarly) * Day);
            m_game.Tap("ClickerToggle");
            // Spending on the clicker's own screen does not bring the question even when it is
            // due; spending after a change to the profile does.
            SpendMoney(fromAnotherScreen: false);
            Assert.False(IsAsked);
            SpendMoney();
            Assert.True(IsAsked, $"not asked after {days} days");
            // Stars that are chosen but not sent do not count as a rating, so the question may
            // come again in the next round.
            m_game.Tap("Star 5");
            m_game.Tap("Not now");
            m_game.Tap("Not now");
            m_game.Pass(1);
        }
        Start(100 * Day);
        SpendMoney();
        Assert.False(IsAsked);
    }

    [Theory, InlineData(3, "mailto:help@example.com"), InlineData(4, "https://example.com/quorvi")]
    public void Praise_leads_to_the_page_and_the_rest_to_a_letter(int stars, string address)
    {
        Start();
        Start(2 * Day);
        SpendMoney();
        m_game.Tap("Rate");
        // Without any star chosen "Rate" leads nowhere.
        Assert.Empty(m_game.Host.OpenedAddresses);
        m_game.Tap($"Star {stars}");
        m_game.Tap("Rate");
        m_game.Pass(1);
        // Up to three stars the game first asks whether to write a letter; from four on it goes
        // straight to the page.
        if (stars < 4) m_game.Tap("Yes");
        Assert.StartsWith(address, Assert.Single(m_game.Host.OpenedAddresses));
        Assert.True(m_game.Get<RateUsData>().IsRated);
    }

    [Theory, InlineData("shown", 0), InlineData("late", 1), InlineData("broken", 1)]
    public void The_page_is_opened_where_the_system_shows_no_dialog_of_its_own(string dialog, int pages)
    {
        Start();
        Start(2 * Day);
        m_game.Game.State<PlatformServices>().Review = new Review(dialog);
        SpendMoney();
        m_game.Tap("Star 5");
        m_game.Tap("Rate");
        m_game.Pass(2.5);
        // A dialog that fails is replaced by the page at once, while one that does not answer is
        // still being waited for.
        Assert.Equal(dialog == "broken" ? 1 : 0, m_game.Host.OpenedAddresses.Count);
        m_game.Pass(1);
        // A second later the wait for the silent dialog is over too, and the page opens for it.
        Assert.Equal(pages, m_game.Host.OpenedAddresses.Count);
        // Prepare and Show both fail in the "broken" case, and each failure is reported.
        Assert.Equal(dialog == "broken" ? 2 : 0, m_game.Errors.Count);
    }

    private sealed class Review(string state) : IReviewDialog
    {
        public Task Prepare() => state == "broken" ? Task.FromException(new InvalidOperationException(state)) : Task.CompletedTask;
        /// <summary>
        /// For "late" the task never ends, because nothing keeps its source to complete it.
        /// </summary>
        public Task<bool> Show() => state switch
        {
            "shown" => Task.FromResult(true),
            "late" => new TaskCompletionSource<bool>().Task,
            _ => Task.FromException<bool>(new InvalidOperationException(state)),
        };
    }

    [Fact]
    public void Chosen_stars_stay_while_another_popup_covers_them()
    {
        Start();
        Start(2 * Day);
        SpendMoney();
        m_game.Walk("Star 4");
        EventManagerWithContextClean.Trigger<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("News", ""));
        m_game.Pass(1);
        Assert.False(IsAsked);
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        m_game.Walk("Rate");
        // "Rate" opens nothing without stars, so the opened address proves that the four were
        // kept.
        Assert.Single(m_game.Host.OpenedAddresses);
    }

    private bool IsAsked => m_game.Find("RateUsRateView") != null;

    private void Start(double secondsAway = 0)
    {
        // The first call finds no game in play and only starts it; later ones restart it after
        // `secondsAway`.
        if (m_game.Game.IsPlayable) m_game.Restart(secondsAway);
        // Set before Play on every start, as the addresses expected by the tests come from here.
        m_game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { AppLink = "https://example.com/quorvi", SupportUrl = "help@example.com" };
        m_game.Play();
    }

    /// <summary>
    /// Adds and spends the same sum, so the balance stays as it was and only the act of spending
    /// counts.
    /// </summary>
    private void SpendMoney(bool fromAnotherScreen = true)
    {
        if (fromAnotherScreen) m_game.Tap("ProfileToggle");
        var money = m_game.Get<SoftCurrencyController>();
        money.Add(100);
        money.Spend(100);
        m_game.Pass(1);
    }
}

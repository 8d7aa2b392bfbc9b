/*
 * Plays the whole game through a GameDriver and checks the local replacements for advertisements,
 * the store and system notifications. Callbacks write short words into m_heard, so a test checks
 * both which outcome came and in what order. Time moves only when a test passes it, which makes
 * limits of seconds and of days equally quick to reach. After a Restart a test has to call
 * StartPlaying again before it uses the game.
 */
using App.Core.Settings;
using App.Core.Windows;
using Common.Advertisement;
using Common.Data;
using Common.EventManager;
using Common.Purchaser;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// <summary>What the player sees in place of advertisements and a store.</summary>
public sealed class LocalServicesTests : IDisposable
{
    private static readonly InappKey s_tickets = new(101, "SkipIt"), s_offer = new(2, "Offer");

    private readonly GameDriver m_game = new();
    private readonly List<string> m_heard = [];

    public LocalServicesTests() => StartPlaying();

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Waits for the income display and for the window manager, since tests tap and open windows
    /// straight afterwards.
    /// </summary>
    private void StartPlaying() => Assert.True(m_game.Until(() => m_game.Shows("Income") && Windows.IsReady()));
    /// <summary>
    /// Looked up at each use and not kept in a field, because a restart in the middle of a test
    /// would leave a field holding the object from before.
    /// </summary>
    private IWindowsManager Windows => m_game.Get<IWindowsManager>();
    private AdsController Ads => m_game.Get<AdsController>();
    private Common.Purchaser.Purchaser Purchaser => m_game.Get<Common.Purchaser.Purchaser>();
    private void Watch() => Ads.ShowRewardedVideo(output => m_heard.Add($"reward {output.IsSuccess}"), new AdsInputParams("bank"));
    private void Buy(InappKey key) => Purchaser.Buy(key, () => m_heard.Add("bought"), () => m_heard.Add("refused"));

    [Fact]
    public void A_break_pays_when_it_was_waited_for()
    {
        Watch();
        m_game.Pass(4);
        Assert.Empty(m_heard);
        m_game.Pass(2);
        Assert.Equal(["reward True"], m_heard);
        // One more frame lets the screen catch up before the button is looked for.
        m_game.Frame();
        Assert.False(m_game.Shows("Leave without the reward"));

        // Leaves after 3 seconds, before the reward is due, then waits far beyond it. The list
        // still holds only the entry of the first break, so leaving reports nothing.
        Watch();
        m_game.Pass(3);
        m_game.Tap("Leave without the reward");
        m_game.Pass(20);
        Assert.Equal(["reward True"], m_heard);
    }

    /// <summary>Films and insurance come later.</summary>
    [Fact]
    public void Breaks_begin_with_what_a_beginner_knows_and_go_on_tomorrow()
    {
        Watch();
        m_game.Pass(1);
        Assert.True(m_game.Shows("Quick taps pay"));
        m_game.Restart(secondsAway: 24 * 3600);
        StartPlaying();
        Watch();
        m_game.Pass(1);
        Assert.True(m_game.Shows("Your businesses go on earning"));
    }

    [Fact]
    public void A_pack_can_be_taken_once_a_day()
    {
        Buy(s_tickets);
        m_game.Pass(0.1);
        Buy(s_tickets);
        // The notice must have been up this long before a tap on it counts.
        m_game.Pass(PointerInput.TimeToNotice);
        Assert.True(m_game.Shows("Already taken today"));
        m_game.Tap("OK");
        Assert.Equal(["bought", "refused"], m_heard);

        m_game.Restart(secondsAway: 24 * 3600);
        StartPlaying();
        Buy(s_tickets);
        m_game.Pass(0.1);
        // The last entry was "refused" before the restart, so "bought" here can only come from the
        // new day.
        Assert.Equal("bought", m_heard[^1]);
    }

    [Fact]
    public void Back_leaves_what_the_store_says_and_nothing_below_it()
    {
        Buy(s_tickets);
        m_game.Pass(0.1);
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        m_game.Pass(1);
        Buy(s_tickets);
        // Escape has to close the store's notice, which counts as a refusal, while the settings
        // window opened beneath it stays in the stack.
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.Equal(["bought", "refused"], m_heard);
        Assert.True(Windows.HasWindowInStack("SettingsWindow"));
    }

    [Fact]
    public void What_was_taken_for_good_is_known_after_a_new_start_and_a_reset()
    {
        Assert.False(Purchaser.WasBought(s_offer));
        Buy(s_offer);
        m_game.Pass(0.1);
        m_game.Restart();
        StartPlaying();
        // The reset comes after the restart, so the purchase has to outlive both. The tickets were
        // not bought here and show that the answer is given for each product.
        m_game.Get<IDataResetter>().ResetAllData();
        Assert.True(Purchaser.WasBought(s_offer));
        Assert.False(Purchaser.WasBought(s_tickets));
    }

    [Fact]
    public void The_system_speaks_while_the_game_is_not_seen()
    {
        m_game.Host.Send(new HostEvent.Visible(false));
        m_game.Frame();
        // The clock jumps 25 hours without a frame. The five frames that follow would let a
        // repeated notice show itself, yet one is expected.
        m_game.Host.Pass(25 * 3600);
        for (var i = 0; i < 5; i++) m_game.Frame(1);
        Assert.Equal(["Your businesses are waiting"], m_game.Host.Notifications.Select(shown => shown.Title));

        m_game.Host.Send(new HostEvent.Visible(true));
        m_game.Frame();
        Assert.Empty(m_game.Host.Notifications);
        // Three days in view bring no notice, so it depends on the window being hidden and not on
        // time alone.
        m_game.Host.Pass(3 * 24 * 3600);
        for (var i = 0; i < 5; i++) m_game.Frame(1);
        Assert.Empty(m_game.Host.Notifications);

        // The computer sleeps for days with the game minimised.
        m_game.Host.Send(new HostEvent.Visible(false));
        m_game.Frame();
        m_game.Host.Pass(5 * 24 * 3600);
        for (var i = 0; i < 5; i++) m_game.Frame(1);
        // Five days away still give one notice, not one for each day.
        Assert.Single(m_game.Host.Notifications);
    }
}

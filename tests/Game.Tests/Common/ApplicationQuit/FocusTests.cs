using App.Core.Currency;
using App.Core.SecondNotifier;
using Common.ApplicationQuit.Signals;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class FocusTests : IDisposable
{
    private readonly GameDriver m_game = new();
    private readonly List<string> m_heard = [];

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Minimised_the_game_saves_and_rests_until_it_is_back()
    {
        Start();
        m_game.Host.Send(new HostEvent.Visible(false));
        m_game.Frame();
        Assert.Equal("lost", Heard());
        Assert.True(File.Exists(Saved));
        m_game.Pass(10);
        Assert.Equal("", Heard());

        File.Delete(Saved);
        m_game.Host.Send(new HostEvent.Visible(true));
        m_game.Frame();
        Assert.Equal("beat back", Heard());
        m_game.Pass(3.5);
        Assert.Equal("beat beat beat", Heard());
        Assert.False(File.Exists(Saved));
    }

    [Fact]
    public void A_night_asleep_is_a_time_away()
    {
        Start();
        m_game.Frame(8 * 3600);
        Assert.Equal("lost beat back", Heard());
        m_game.Pass(2.5);
        Assert.Equal("beat beat", Heard());
    }

    [Fact]
    public void Switching_away_and_back_while_the_game_loads_leaves_one_heartbeat()
    {
        m_game.Until(() => m_game.Game.Scenes.Current == "CoreScene");
        Listen();
        foreach (var isVisible in new[] { false, true, false, true })
        {
            m_game.Host.Send(new HostEvent.Visible(isVisible));
            m_game.Frame();
        }
        m_game.Play();
        m_game.Pass(1);
        m_heard.Clear();
        m_game.Pass(3);
        Assert.Equal("beat beat beat", Heard());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_was_earned_last_is_there_after_the_window_was_closed(bool isMinimised)
    {
        Start();
        m_game.Host.Send(new HostEvent.Visible(!isMinimised));
        m_game.Frame();
        Money.Add(12345);
        m_game.Restart();
        m_game.Play();
        Assert.Equal(12345, Money.Value);
    }

    private SoftCurrencyController Money => m_game.Get<SoftCurrencyController>();
    private string Saved => Path.Combine(m_game.Folder, "Data", "DataQuit.json");

    private void Start()
    {
        m_game.Play();
        Listen();
    }

    private void Listen()
    {
        EventManagerWithContextClean.Listen<LostFocusSignal>(this, () => m_heard.Add("lost"));
        EventManagerWithContextClean.Listen<GetFocusSignal>(this, () => m_heard.Add("back"));
        EventManagerWithContextClean.Listen<SecondPassedSignal>(this, () => m_heard.Add("beat"));
    }

    private string Heard()
    {
        var heard = string.Join(' ', m_heard);
        m_heard.Clear();
        return heard;
    }
}

using System.Numerics;
using System.Reflection;
using App.Core.Income;
using Common.Platform;
using Driver;
using Engine;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

/// <summary>A source earns a cent each second: after every return the player has as many cents as seconds have passed.</summary>
public sealed class TimeAwayTests : IDisposable
{
    private const int Year = 365 * 24;

    private readonly GameDriver m_game = new();
    private long m_start;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Time_counts_once_however_the_player_was_away()
    {
        Load();
        m_game.Play();
        m_game.Pass(40);
        m_game.Away(3600);
        Check("away for an hour");
        m_game.Pass(7);
        m_game.Frame(8 * 3600);
        Check("asleep for a night");
        m_game.Pass(100);
        m_game.Away(1);
        Check("playing");
    }

    [Fact]
    public void Time_counts_once_when_the_player_looks_away_while_the_game_loads()
    {
        Load();
        foreach (var isVisible in new[] { false, true, false })
        {
            m_game.Host.Send(new HostEvent.Visible(isVisible));
            m_game.Frame();
        }
        m_game.Frame(1800);
        m_game.Host.Send(new HostEvent.Visible(true));
        m_game.Play();
        m_game.Pass(60);
        m_game.Away(1);
        Check("minimised while loading");
    }

    [Theory, InlineData(10), InlineData(25), InlineData(40), InlineData(60)]
    public void Time_counts_once_when_the_computer_sleeps_while_the_game_loads(int frames)
    {
        Load();
        for (var i = 0; i < frames; i++) m_game.Frame();
        m_game.Frame(1800);
        m_game.Play();
        m_game.Pass(60);
        m_game.Away(1);
        Check("asleep while loading");
    }

    [Fact]
    public void Time_counts_once_when_the_window_begins_minimised()
    {
        m_game.Host.Send(new HostEvent.Visible(false));
        Load();
        m_game.Play();
        m_game.Frame(1800);
        m_game.Host.Send(new HostEvent.Visible(true));
        m_game.Frame();
        Check("minimised from the start");
    }

    [Theory, InlineData(-24), InlineData(24)]
    public void Time_counts_once_when_a_slow_server_corrects_the_clock(int hours)
    {
        Load();
        m_game.Play();
        m_game.Pass(40);
        m_game.Restart((8 + hours) * 3600);
        var server = new ScriptedServer
        {
            Answer = _ => (200, $$"""{"status":"0","data":{{m_game.Host.UtcNow.AddHours(-hours).ToUnixTimeSeconds()}}}"""),
            Gate = new TaskCompletionSource(),
            // The question whether there is a connection goes to the same address, and is answered at once.
            IsHeldBack = request => request.Accept == null && request.Url.EndsWith("/api/time", StringComparison.Ordinal),
        };
        WebAccess.Current.Network = server;
        WebAccess.Current.Addresses = new ServiceAddresses { LiveOps = ScriptedServer.Address };
        m_game.Pass(12);
        Assert.NotEqual("CoreScene", m_game.Game.Scenes.Current);
        server.Gate.SetResult();

        Load();
        m_game.Play();
        m_game.Pass(20);
        m_game.Away(1);
        Check("corrected while it starts");
    }

    /// <summary>Clocks (in hours off) of two starts, eight hours after one another, and the hours that each of them pays.</summary>
    [Theory]
    [InlineData(-24, 0, 0, 32)]
    [InlineData(-24, -24, 0, 8)]
    [InlineData(24, 0, 32, 0)]
    [InlineData(-50 * Year, 0, 0, 16)]
    [InlineData(100 * Year, 0, 0, 16)]
    public void A_clock_that_went_back_and_a_date_that_is_none_pay_nothing(int first, int second, int paidFirst, int paidSecond)
    {
        Load();
        m_game.Play();
        Assert.Equal(paidFirst, Return(8 + first));
        Assert.Equal(paidSecond, Return(8 + second - first));

        long Return(long hours)
        {
            var before = m_game.Money();
            m_game.Restart(hours * 3600);
            Load();
            m_game.Play();
            return (long)(m_game.Money() - before) / 3600;
        }
    }

    [Fact]
    public void A_source_that_fails_stops_no_other()
    {
        Load();
        Sources.Insert(0, new BrokenSource());
        m_game.Play();
        m_game.Pass(40);
        m_game.Away(3600);
        Check("beside a broken source");
        Assert.All(m_game.Errors, error => Assert.Contains(nameof(BrokenSource), error));
        Assert.NotEmpty(m_game.Errors);
    }

    /// <summary>Loads until the core scene's objects are there and its controllers are not yet ready.</summary>
    private void Load()
    {
        m_game.Until(() => m_game.Game.Scenes.Current == "CoreScene");
        if (m_start == 0) m_start = m_game.Get<IncomeData>().LastIncomeDate;
        Sources.Add(new CentEachSecond());
    }

    private List<IIncome> Sources => (List<IIncome>)typeof(IncomeController)
        .GetField("m_Incomes", BindingFlags.Instance | BindingFlags.NonPublic)!
        .GetValue(m_game.Get<IncomeController>())!;

    private void Check(string how, long tolerance = 3)
    {
        var paid = (long)m_game.Money();
        var passed = TimeMaster.UnixNow - m_start;
        // A regular payment comes up to a frame late.
        Assert.True(paid <= passed && paid >= passed - tolerance, $"{how}: {paid} seconds were paid for {passed}");
    }

    private sealed class CentEachSecond : IIncome
    {
        public BigInteger GetIncome(bool doUpdates) => IncomeController.Delay;
        public BigInteger GetIncomePerHour() => 3600;
        public void RecordIncome(BigInteger income) { }
        public BigInteger GetOfflineIncome(long now, long lastIncomeTime) => now - lastIncomeTime;
        public BigInteger InstantIncome(long duration) => duration;
    }

    private sealed class BrokenSource : IIncome
    {
        private static BigInteger Fail() => throw new InvalidOperationException("out of order");

        public BigInteger GetIncome(bool doUpdates) => Fail();
        public BigInteger GetIncomePerHour() => Fail();
        public void RecordIncome(BigInteger income) { }
        public BigInteger GetOfflineIncome(long now, long lastIncomeTime) => Fail();
        public BigInteger InstantIncome(long duration) => Fail();
    }
}

using Common.ZemtarLiveOps;
using Common.ZemtarLiveOps.CalendarSystem;
using Engine.Tests;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public sealed class CalendarTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    [InlineData(3600, true)]
    [InlineData(3601, false)]
    public void An_event_runs_from_its_first_second_to_its_last_wherever_the_player_is(int second, bool isActive)
    {
        m_run.Host.Zone = TimeZoneInfo.CreateCustomTimeZone("far", TimeSpan.FromHours(9), "far", "far");
        var start = m_run.Host.UtcNow.AddHours(5);
        var server = ScriptedServer.Replace();
        server.Answer = _ => (200, $$"""
            {"status":"7","data":[
              {"event_key":"Offer","event_id":1,"event_params":"{\"bonus\":3}","start_time":{{start.ToUnixTimeSeconds()}},"end_time":{{start.ToUnixTimeSeconds() + 3600}}},
              {"event_key":"Offer","event_id":2,"event_params":"broken","start_time":1,"end_time":2},
              null, {"event_id":3},
              {"event_key":"Offer","event_id":4,"event_params":null,"start_time":99999999999999,"end_time":99999999999999}]}
            """);
        var calendar = new ZemtarCalendarController();
        m_run.Game.Scenes.AddRoot(calendar.Node);
        calendar.Initing();
        m_run.Frames(3, 0);

        m_run.Host.UtcNow = start.AddSeconds(second);
        Assert.Equal(isActive, calendar.IsEventActive<Bonus>("Offer"));
        Assert.Equal([3, null, null], calendar.GetEventByKey<Bonus>("Offer").Object!.Select(x => x.EventParams?.Amount));
        Assert.False(calendar.GetEventByKey("Other").IsExist);
        Assert.Contains("\"cohort\":0", server.Heard[0].Body);
    }

    [Fact]
    public void Events_go_through_their_states_and_never_in_circles()
    {
        var trace = "";
        var door = new Door();
        var machine = new StateMachineBuilder()
            .AddConfigFactory(typeof(TrueTransitionPredicate), new TrueConfigFactory())
            .AddConfigFactory(typeof(Door), new TrueConfigFactory())
            .AddState("waiting").AddTransition("nowhere", new TrueTransitionPredicate()).AddTransition("running", door).AddExitStateAction(Note("-waiting ")).BuildState()
            .AddState("running").AddTransition("running", new TrueTransitionPredicate()).AddEnterStateAction(Note("+running ")).BuildState()
            .AddState("over").AddEnterStateAction(Note("+over")).BuildState()
            .BuildMachine();
        machine.UpdateState();
        Assert.Equal(("waiting", 1), (machine.GetCurrentStateName(), machine.GetCurrentState()));
        door.IsOpen = true;
        machine.UpdateState();
        Assert.True(machine.IsCompleted());
        Assert.StartsWith("-waiting +running", trace);
        Assert.EndsWith("+over", trace);

        Noted Note(string text) => new(() => trace += text);
    }

    private sealed class Noted(Action note) : ITransitionStateAction { public void Execute() => note(); }

    private sealed class Door : ITransitionPredicate
    {
        public bool IsOpen { get; set; }
        public bool IsTransit(ITransitionConfig configuration) => IsOpen;
    }

    private sealed class Bonus
    {
        [JsonProperty("bonus")] public int? Amount { get; private set; }
    }
}

using App.Core.Raid;
using Common.Platform;
using Common.SupportMail;
using Common.ZemtarLiveOps;
using Common.ZemtarLiveOps.CalendarSystem;
using Hivorn;
using OrvexPlugins.LiveOps;
using TemplateEvents;

namespace Samples;

/// <summary>Numbers and events that a server can change while the game runs.</summary>
public sealed class LiveopsSample()
    : GameSample("The live-ops service answers by key, and tells when it has something new. The calendar knows which events run.")
{
    private const string Event = "EventTestKey1";

    [Inject] private ZemtarLiveOpsContainer m_liveOps = null!;
    [Inject] private ZemtarCalendarController m_calendar = null!;
    [Inject] private IEventManager m_eventManager = null!;
    [Inject] private IUserIdController m_userId = null!;
    [Inject] private SimpleLiveOpsCacheManager m_answers = null!;

    protected override void OnCreated()
    {
        Say($"the calendar {(m_calendar.GetEventByKey(Event).IsExist ? "has" : "has no")} event {Event}");
        ReadRaids();
        m_eventManager.Subscribe<UpdateLiveopsSignal>(this, ReadRaids, removeOnSceneChanged: false);
        LeadThrough();
        FollowHeists();
        _ = new RequestWaiter(WebRequest.PostJson(ZemtarConstants.CalendarApi, "{}", ZemtarConstants.Timeout),
            answer => Say($"{new ZemtarTimeRequest().GetNow():t}: the calendar {(answer.IsSucess ? "answers" : "is silent")}"));
    }

    /// <summary>An event goes from state to state by itself.</summary>
    private void LeadThrough()
    {
        var fair = new StateMachineBuilder()
            .AddConfigFactory(typeof(Passed), new ClockFactory(Game))
            .AddState("planned").AddTransition("open", new Passed(1)).BuildState()
            .AddState("open").AddTransition("over", new Passed(3)).AddEnterStateAction(new Call(() => Say("the fair opens")))
                .AddExitStateAction(new Call(() => Say("the last guests leave"))).BuildState()
            .AddState("over").BuildState()
            .BuildMachine();
        foreach (var seconds in new[] { 0, 2, 4 })
            CallLater(() =>
            {
                fair.UpdateState();
                Say($"the fair is {fair.GetCurrentStateName()}");
            }, seconds);
    }

    private sealed record Clock(double Seconds) : ITransitionConfig;
    private sealed record Passed(double Seconds) : ITransitionPredicate
    {
        public bool IsTransit(ITransitionConfig configuration) => ((Clock)configuration).Seconds >= Seconds;
    }
    private sealed class ClockFactory(Engine.Runtime game) : IConfigFactory
    {
        private readonly double m_begun = game.RealSinceStart;
        public ITransitionConfig Create() => new Clock(game.RealSinceStart - m_begun);
    }
    private sealed class Call(Action action) : ITransitionStateAction { public void Execute() => action(); }

    /// <summary>A feature that wants to be told by itself, from a server that may choose by what it knows of the program.</summary>
    private void FollowHeists()
    {
        var presenter = new LiveOpsController(new LiveOpsSettings
        {
            CacheManager = m_answers,
            LiveOpsRequestObjectFactory = new SampleLiveOpsRequestObjectFactory(m_userId),
            UrlBuilder = new DefaultLiveOpsUrlBuilder("heists"),
            StatusValidator = new Status0Validator(),
        });
        var facts = new Dictionary<string, IApplicationInfoHandler>
        {
            ["app_id"] = new ApplicationIdInfoHandler(),
            ["installer"] = new ApplicationInstallerInfoHandler(),
            ["platform"] = new PlatformInfoHandler(),
            ["shop"] = new CustomInfoHandler("the corner shop"),
        };
        foreach (var (name, fact) in facts) presenter.SetUserProperty(name, fact.GetInfo());
        Say($"the server is told: {string.Join(", ", facts.Values.Select(fact => fact.GetInfo()))}");

        var raids = presenter.Register<RaidDto>("Raid Config").Submit();
        raids.OnUpdated += news => Say($"news for the heists: {news.EnemyInsuranceChance} % of the rivals are insured");
        presenter.OnReceiveLiveOpsInfoFromServer += _ => presenter.UnregisterImpl(raids);
        presenter.UpdateRemoteInfo();
    }

    private void ReadRaids()
    {
        var raids = m_liveOps.Get<RaidDto>("Raid Config");
        Say(raids.IsExist ? $"raids begin at level {raids.Object!.ClickerLevel}" : $"no word of raids: {raids.Reason}");
    }
}

using App.Core.Raid;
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
    }

    /// <summary>An event goes from state to state by itself.</summary>
    private void LeadThrough()
    {
        var begun = Game.RealSinceStart;
        bool Passed(double seconds) => Game.RealSinceStart - begun >= seconds;
        var fair = new EventStateMachine([
            new EventState("planned").AddTransition("open", () => Passed(1)),
            new EventState("open") { OnEnter = () => Say("the fair opens"), OnExit = () => Say("the last guests leave") }
                .AddTransition("over", () => Passed(3)),
            new EventState("over"),
        ]);
        foreach (var seconds in new[] { 0, 2, 4 })
            CallLater(() =>
            {
                fair.UpdateState();
                Say($"the fair is {fair.GetCurrentStateName()}");
            }, seconds);
    }

    /// <summary>A feature that wants to be told by itself, from a server that may choose by what it knows of the program.</summary>
    private void FollowHeists()
    {
        var presenter = new LiveOpsController($"{ZemtarConstants.LiveopsApi}/heists/segments", m_userId, m_answers, validStatus: "0");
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

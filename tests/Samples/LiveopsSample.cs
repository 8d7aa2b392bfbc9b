using App.Core.Raid;
using Common.ZemtarLiveOps;
using Engine;
using Hivorn;
using TemplateEvents;

namespace Samples;

/// Numbers and events that a server can change while the game runs.
public sealed class LiveopsSample() : GameSample("The live-ops service answers by key, and tells when it has something new. The calendar knows which events run.")
{
    private const string Event = "EventTestKey1";

    [Inject] private ZemtarLiveOpsContainer m_liveOps = null!;
    [Inject] private ZemtarCalendarController m_calendar = null!;
    [Inject] private IEventManager m_eventManager = null!;

    protected override void OnCreated()
    {
        Say($"the calendar {(m_calendar.GetEventByKey(Event).IsExist ? "has" : "has no")} event {Event}");
        ReadRaids();
        m_eventManager.Subscribe<UpdateLiveopsSignal>(this, ReadRaids, removeOnSceneChanged: false);
    }

    private void ReadRaids()
    {
        var raids = m_liveOps.Get<RaidDto>("Raid Config");
        Say(raids.IsExist ? $"raids begin at level {raids.Object!.ClickerLevel}" : $"no word of raids: {raids.Reason}");
    }
}

/*
 * Pins down whom EventManagerWithContextClean calls for a signal, in what order, and when a
 * subscription starts and ends. Listeners write to m_heard, so its content shows both who was
 * called and the sequence. Misuse and failing listeners do not throw at the caller but end up in
 * the errors of m_run, where the tests look for them. xUnit creates the class anew for each test,
 * so no bus or run is shared.
 */
using Common.EventManager;
using Engine;
using Engine.Tests;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class SignalBusTests : IDisposable
{
    private sealed class TapSignal : ISignal<int>;
    private sealed class OtherSignal;
    private sealed class Listener : Component;

    private readonly TestRun m_run = new();
    private readonly EventManagerWithContextClean m_bus = new();
    private readonly List<string> m_heard = [];

    public void Dispose() => m_run.Dispose();
    /// <summary>
    /// Only builds the listener; the word is recorded when the bus calls it.
    /// </summary>
    private Action Hear(string what) => () => m_heard.Add(what);

    [Fact]
    public void What_a_listener_changes_during_a_delivery_holds_at_once_for_those_that_leave_and_later_for_those_that_come()
    {
        object first = new(), second = new(), newcomer = new();
        m_bus.Subscribe<TapSignal>(first, () =>
        {
            // Second is removed before its turn and must stay silent. The newcomer is added while
            // the delivery runs, so it would be called by the next one at the earliest.
            m_heard.Add("first");
            m_bus.UnSubscribe<TapSignal>(second);
            m_bus.UnSubscribe<TapSignal>(newcomer);
            m_bus.Subscribe<TapSignal>(newcomer, Hear("newcomer"));
        });
        m_bus.Subscribe<TapSignal>(second, Hear("second"));

        m_bus.TriggerEvent<TapSignal>();
        Assert.Equal(["first"], m_heard);
        // First and newcomer are left.
        Assert.Equal(2, m_bus.SubscriptionCount);
    }

    [Fact]
    public void A_listener_that_fails_is_logged_and_the_next_one_is_called()
    {
        m_bus.Subscribe<TapSignal>(new object(), () => throw new InvalidOperationException("broken view"));
        m_bus.Subscribe<TapSignal>(new object(), Hear("second"));
        m_bus.TriggerEvent<TapSignal>();
        Assert.Equal(["second"], m_heard);
        Assert.Contains("broken view", Assert.Single(m_run.Errors));
    }

    [Fact]
    public void One_subscription_a_listener_and_a_payload_of_exactly_its_type()
    {
        m_bus.Subscribe<TapSignal, int>(this, value => m_heard.Add($"{value}"));
        // Refused with a logged error, because this listener already has a subscription to
        // TapSignal; the one with the payload stays in force.
        m_bus.Subscribe<TapSignal>(this, Hear("again"));
        m_bus.Subscribe<OtherSignal>(this, Hear("other"));

        m_bus.TriggerEvent<TapSignal, int>(5);
        // The remaining listener expects an int, so a trigger without payload is logged and not
        // delivered.
        m_bus.TriggerEvent<TapSignal>();
        m_bus.TriggerEvent<OtherSignal>();

        Assert.Equal(["5", "other"], m_heard);
        Assert.Collection(m_run.Errors,
            line => Assert.Contains("Listener already subscribed", line),
            line => Assert.Contains("Invalid wrapper type", line));
    }

    [Fact]
    public void A_destroyed_listener_is_dropped_by_the_delivery_that_meets_it()
    {
        var listener = m_run.Game.Scenes.AddRoot(new Listener().Node).Get<Listener>()!;
        m_bus.Subscribe<TapSignal>(listener, Hear("gone"));
        m_bus.Subscribe<TapSignal>(this, Hear("here"));
        listener.Node.Destroy();
        m_run.Frames();

        // The first delivery meets the destroyed listener, drops it and logs that. The second must
        // add no error, which is why a single one is expected after both.
        m_bus.TriggerEvent<TapSignal>();
        m_bus.TriggerEvent<TapSignal>();

        Assert.Equal(["here", "here"], m_heard);
        Assert.Contains("I unsubscribed it for you", Assert.Single(m_run.Errors));
    }

    [Fact]
    public void A_change_of_the_scene_ends_what_belongs_to_it()
    {
        m_bus.Subscribe<TapSignal>(new object(), Hear("scene"));
        // The other subscription omits the flag and ends with the scene; passing false keeps this
        // one.
        m_bus.Subscribe<TapSignal>(new object(), Hear("service"), removeOnSceneChanged: false);
        m_bus.UnsubscribeSceneChangeListeners();
        m_bus.TriggerEvent<TapSignal>();
        Assert.Equal(["service"], m_heard);
    }

    [Fact]
    public void Views_reach_the_bus_of_their_own_game()
    {
        // Before Init the static call finds no bus: it logs an error, and "early" is not caught up
        // on later.
        EventManagerWithContextClean.Listen<TapSignal>(this, Hear("early"));
        Assert.Contains("EventManager >>> is null", Assert.Single(m_run.Errors));
        m_bus.Init();
        EventManagerWithContextClean.Listen<TapSignal>(this, Hear("heard"));
        m_bus.TriggerEvent<TapSignal>();
        // The static call goes to the game of the inner run, which has no bus, so the listener on
        // m_bus hears nothing more.
        using (new TestRun()) EventManagerWithContextClean.Trigger<TapSignal>();
        Assert.Equal(["heard"], m_heard);
    }
}

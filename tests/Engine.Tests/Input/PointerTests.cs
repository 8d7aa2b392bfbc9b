using System.Numerics;
using Xunit;

namespace Engine.Tests.Input;

public class PointerTests
{
    private abstract class Ear(string name, List<string> heard) : Component
    {
        protected void Hear(string what) => heard.Add($"{name} {what}");
    }

    private sealed class Hand(string name, List<string> heard) : Ear(name, heard), IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => Hear("down");
        public void OnPointerUp(PointerEvent e) => Hear("up");
        public void OnPointerClick(PointerEvent e) => Hear("click");
    }

    private sealed class Drum(string name, List<string> heard) : Ear(name, heard), IPointerDown
    {
        public void OnPointerDown(PointerEvent e) => Hear("down");
    }

    private sealed class Dragged(string name, List<string> heard) : Ear(name, heard), IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent e) => Hear("begin");
        public void OnDrag(PointerEvent e) => Hear($"drag {e.Movement.X} {e.Movement.Y}");
        public void OnEndDrag(PointerEvent e) => Hear("end");
    }

    private sealed class Over(string name, List<string> heard) : Ear(name, heard), IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent e) => Hear("enter");
        public void OnPointerExit(PointerEvent e) => Hear("exit");
    }

    [Fact]
    public void A_tap_meets_what_is_seen_there_and_rises_to_the_nearest_that_handles_it()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var back = screen.Box(0, 0, 1000, 1000);
        back.Attach(new Hand("back", heard));
        var card = screen.Box(100, 100, 400, 400, back);
        card.Attach(new Hand("card", heard));
        card.Attach(new Hand("sound", heard));
        var label = screen.Box(10, 10, 50, 50, card);

        screen.Tap(120, 120);
        Assert.Equal(["card down", "sound down", "card up", "sound up", "card click", "sound click"], heard);

        void Meets(Node? expected, float x, float y) => Assert.Equal(expected, screen.Run.Game.Pointer.HitAt(new Vector2(x, y)));
        Meets(label, 120, 120);
        card.Attach(new Mask { Padding = new Edges(30) });
        Meets(card, 120, 120);
        Meets(label, 140, 140);
        label.SetActive(false);
        Meets(card, 140, 140);
        card.Rotation = 45;
        Meets(back, 490, 110);
        Meets(card, 100, 600);
        card.Attach(new AlphaGroup { CatchesTaps = false });
        Meets(back, 100, 600);
        var popup = screen.Box(0, 0, 50, 50, screen.AddCanvas(5));
        Meets(popup, 20, 20);
        popup.LocalScale = Vector2.Zero;
        Meets(back, 20, 20);
        Meets(null, 1200, 1200);
    }

    [Fact]
    public void A_quick_tap_does_not_reach_what_the_tap_before_it_brought_there()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var buy = screen.Box(0, 0, 400, 100);
        var skip = screen.Box(0, 0, 400, 100);
        buy.Attach(new Hand("buy", heard));
        skip.Attach(new Hand("skip", heard));
        skip.Attach(new Dragged("skip", heard));
        skip.SetActive(false);

        screen.Tap(50, 50);
        screen.Tap(52, 50);
        Assert.Equal(2, heard.Count(what => what == "buy click"));

        heard.Clear();
        skip.SetActive(true);
        foreach (var x in new[] { 50, 75, 160 }) screen.Tap(x, 50);
        Assert.Empty(heard);
        screen.Tap(300, 50);
        Assert.Equal(["skip down", "skip up", "skip click"], heard);

        skip.SetActive(false);
        screen.Tap(50, 50);
        skip.SetActive(true);
        heard.Clear();
        screen.Drag(new(50, 50), new(150, 50));
        screen.Release(150, 50);
        Assert.Equal(["skip begin", "skip drag 100 0", "skip end"], heard);

        screen.Run.Host.Pass(0.7);
        screen.Tap(50, 50);
        Assert.Contains("skip click", heard);
    }

    [Fact]
    public void What_comes_by_itself_and_what_comes_again_are_safe_from_a_finger_that_taps_on()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var gift = HiddenOverDrum(screen, "gift", heard, 100);
        for (var i = 0; i < 2; i++)
        {
            screen.Tap(50, 50);
            Assert.Equal(["drum down"], heard);
            screen.Run.Host.Pass(5);
            screen.Send();
            gift.SetActive(true);
            heard.Clear();
            for (var tap = 0; tap < 12; tap++)
            {
                screen.Run.Host.Pass(0.15);
                screen.Tap(50, 50);
            }
            Assert.Empty(heard);
            // The finger has rested.
            screen.Run.Host.Pass(0.6);
            screen.Tap(50, 50);
            Assert.Contains("gift click", heard);
            heard.Clear();
            gift.SetActive(false);
            screen.Run.Host.Pass(1);
        }
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Who_taps_on_uses_what_a_tap_brought_up_once_it_was_seen_and_nothing_that_came_by_itself(bool unasked, bool takes)
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var upgrade = HiddenOverDrum(screen, "upgrade", heard);
        screen.Tap(50, 50);
        if (unasked) screen.Run.Game.Pointer.ComeUnasked();
        upgrade.SetActive(true);
        heard.Clear();
        for (var time = 0.0; time < 6; time += 0.2)
        {
            screen.Run.Host.Pass(0.2);
            screen.Tap(50, 50);
            if (time < 1.5) Assert.Empty(heard);
        }
        Assert.Equal(takes, heard.Contains("upgrade click"));
    }

    [Fact]
    public void Who_begins_to_tap_after_something_came_by_itself_has_it_as_soon_as_he_can_have_seen_it()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        screen.Box(0, 0, 400, 400).Attach(new Hand("upgrade", heard));
        screen.Run.Game.Pointer.ComeUnasked();
        for (var tap = 0; tap < 3; tap++)
        {
            Assert.Empty(heard);
            screen.Run.Host.Pass(0.2);
            screen.Tap(50, 50);
        }
        Assert.Contains("upgrade click", heard);
    }

    [Fact]
    public void Who_had_rested_when_something_came_by_itself_begins_anew_where_he_tapped_before()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var gift = HiddenOverDrum(screen, "gift", heard);
        screen.Tap(50, 50);
        screen.Run.Host.Pass(5);
        screen.Send();
        screen.Run.Game.Pointer.ComeUnasked();
        gift.SetActive(true);
        heard.Clear();
        for (var tap = 0; tap < 3; tap++)
        {
            Assert.Empty(heard);
            screen.Run.Host.Pass(0.2);
            screen.Tap(50, 50);
        }
        Assert.Contains("gift click", heard);
    }

    [Fact]
    public void Who_rested_since_something_came_by_itself_is_heard_however_quickly_he_taps_now()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var button = HiddenOverDrum(screen, "button", heard);
        screen.Tap(50, 50);
        screen.Run.Host.Pass(0.1);
        screen.Send();
        screen.Run.Game.Pointer.ComeUnasked();
        screen.Run.Host.Pass(3);
        screen.Send();
        button.SetActive(true);
        screen.Send();
        for (var tap = 0; tap < 4; tap++)
        {
            screen.Run.Host.Pass(0.4);
            screen.Tap(50, 50);
        }
        Assert.Contains("button click", heard);
    }

    [Fact]
    public void A_pause_that_began_before_something_came_by_itself_is_no_rest()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var gift = HiddenOverDrum(screen, "gift", heard);
        screen.Tap(50, 50);
        screen.Run.Host.Pass(0.55);
        screen.Send();
        screen.Run.Game.Pointer.ComeUnasked();
        gift.SetActive(true);
        screen.Run.Host.Pass(0.07);
        for (var tap = 0; tap < 10; tap++)
        {
            screen.Tap(50, 50);
            screen.Run.Host.Pass(0.2);
        }
        Assert.DoesNotContain("gift click", heard);
    }

    /// <summary>What may come up where a finger taps on something else.</summary>
    private static Node HiddenOverDrum(TestScreen screen, string name, List<string> heard, int side = 400)
    {
        screen.Box(0, 0, 400, 400).Attach(new Drum("drum", heard));
        var hidden = screen.Box(0, 0, side, side);
        hidden.Attach(new Hand(name, heard));
        hidden.SetActive(false);
        return hidden;
    }

    private sealed class Coin(string name, List<string> heard) : Ear(name, heard), IFreeTap
    {
        public void OnPointerDown(PointerEvent e) => Hear("down");
    }

    [Fact]
    public void What_costs_nothing_takes_each_tap_as_soon_as_it_is_there()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        screen.Box(0, 0, 400, 400).Attach(new Coin("coin", heard));
        var popup = screen.Box(0, 0, 400, 400);
        popup.Attach(new Hand("popup", heard));
        screen.Tap(50, 50);
        popup.SetActive(false);
        heard.Clear();
        screen.Tap(50, 50);
        screen.Tap(50, 50);
        Assert.Equal(["coin down", "coin down"], heard);
        popup.SetActive(true);
        screen.Tap(50, 50);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void Two_thumbs_that_take_turns_do_not_tap_what_comes_under_either()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        screen.Box(0, 0, 900, 400).Attach(new Drum("drum", heard));
        var offer = screen.Box(0, 0, 900, 400);
        offer.Attach(new Hand("offer", heard));
        offer.SetActive(false);
        for (var tap = 0; tap < 8; tap++)
        {
            if (tap == 4) offer.SetActive(true);
            screen.Run.Host.Pass(0.1);
            screen.Tap(tap % 2 == 0 ? 100 : 800, 50);
        }
        Assert.Equal(Enumerable.Repeat("drum down", 4), heard);
    }

    [Fact]
    public void A_quick_second_tap_is_not_meant_for_the_next_thing_that_a_button_acts_on()
    {
        using var screen = new TestScreen();
        var (button, sold) = (screen.Box(0, 0, 400, 100).Attach(new Button()), new List<string>());
        var things = new Queue<string>(["car", "boat", "train"]);
        button.OnClick.Add(() =>
        {
            sold.Add(things.Dequeue());
            button.Subject = things.Peek();
        });
        screen.Tap(50, 50);
        screen.Tap(50, 50);
        Assert.Equal(["car"], sold);
        screen.Run.Host.Pass(0.7);
        screen.Tap(50, 50);
        Assert.Equal(["car", "boat"], sold);
    }

    [Fact]
    public void Small_buttons_beside_each_other_can_be_tapped_quickly()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        screen.Box(0, 0, 60, 60).Attach(new Hand("a", heard));
        screen.Box(60, 0, 60, 60).Attach(new Hand("b", heard));
        foreach (var x in new[] { 50, 70, 50 }) screen.Tap(x, 30);
        Assert.Equal(["a click", "b click", "a click"], heard.Where(what => what.EndsWith("click")));
    }

    [Fact]
    public void A_click_is_down_and_up_on_the_same_object()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        screen.Box(0, 0, 100, 100).Attach(new Hand("a", heard));
        screen.Box(200, 0, 100, 100).Attach(new Hand("b", heard));
        screen.Press(50, 50);
        screen.Release(250, 50);
        Assert.Equal(["a down", "a up"], heard);
        heard.Clear();
        screen.Send(
            new HostEvent.PointerPressed(new(50)),
            new HostEvent.PointerReleased(new(55)),
            new HostEvent.PointerPressed(new(50)),
            new HostEvent.PointerReleased(new(55)));
        Assert.Equal(["a down", "a up", "a click", "a down", "a up", "a click"], heard);
    }

    [Fact]
    public void A_drag_takes_the_press_from_a_button_and_moves_once_a_frame()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var list = screen.Box(0, 0, 500, 500);
        list.Attach(new Dragged("list", heard));
        screen.Box(0, 0, 200, 200, list).Attach(new Hand("button", heard));
        screen.Press(50, 50);
        screen.Send(new HostEvent.PointerMoved(new(50, 60)));
        Assert.Equal(["button down"], heard);
        screen.Send(new HostEvent.PointerMoved(new(50, 70)), new HostEvent.PointerMoved(new(50, 90)));
        screen.Send(new HostEvent.PointerMoved(new(55, 95)), new HostEvent.PointerMoved(new(60, 100)));
        screen.Send();
        screen.Release(60, 100);
        Assert.Equal(["button down", "button up", "list begin", "list drag 0 40", "list drag 10 10", "list end"], heard);
    }

    [Fact]
    public void Up_always_arrives()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var parent = screen.Box(0, 0, 500, 500);
        var button = screen.Box(0, 0, 200, 200, parent);
        button.Attach(new Hand("x", heard));

        screen.Press(50, 50);
        parent.SetActive(false);
        screen.Send();
        parent.SetActive(true);
        screen.Release(50, 50);
        Assert.Equal(["x down", "x up"], heard);

        foreach (var lost in new HostEvent[] { new HostEvent.PressesLost(), new HostEvent.Visible(false) })
        {
            heard.Clear();
            screen.Run.Host.Pass(1);
            screen.Send(new HostEvent.PointerPressed(new(50)), lost);
            screen.Send(new HostEvent.Visible(true), new HostEvent.PointerReleased(new(50)));
            Assert.Equal(["x down", "x up"], heard);
        }

        foreach (var end in new Action[] { parent.Destroy, () => screen.Run.Game.Scenes.Load("next") })
        {
            heard.Clear();
            screen.Run.Game.Scenes.Define("next", () => []);
            var other = screen.Box(0, 600, 200, 200);
            other.Attach(new Hand("x", heard));
            screen.Press(50, parent.Alive() ? 50 : 650);
            end();
            screen.Run.Frames(3);
            Assert.Equal(["x down", "x up"], heard);
        }
    }

    [Fact]
    public void The_pointer_is_over_an_object_and_all_that_holds_it()
    {
        using var screen = new TestScreen();
        var heard = new List<string>();
        var outer = screen.Box(0, 0, 500, 500);
        outer.Attach(new Over("outer", heard));
        var inner = screen.Box(0, 0, 100, 100, outer);
        inner.Attach(new Over("inner", heard));
        screen.Send(new HostEvent.PointerMoved(new(50)));
        screen.Send(new HostEvent.PointerMoved(new(200)));
        Assert.Equal(["inner enter", "outer enter", "inner exit"], heard);
        outer.SetActive(false);
        screen.Send();
        outer.SetActive(true);
        screen.Send(new HostEvent.PointerMoved(new(210)));
        Assert.Equal("outer enter", heard[^1]);
    }

    [Fact]
    public void Touches_tell_their_phases_even_when_all_happens_in_one_frame()
    {
        using var screen = new TestScreen();
        var phases = new List<string>();
        void Frame(params HostEvent[] events)
        {
            screen.Send(events);
            phases.Add(string.Join("+", screen.Run.Game.Pointer.Touches.Select(touch => $"{touch.Phase}")));
        }
        Frame(new HostEvent.PointerPressed(new(5)), new HostEvent.PointerReleased(new(5)));
        Frame();
        Frame(new HostEvent.PointerPressed(new(5)));
        Frame();
        Frame(new HostEvent.PointerMoved(new(9)));
        Frame(new HostEvent.PressesLost());
        Frame();
        Assert.Equal(["Began", "Ended", "Began", "Resting", "Moved", "Cancelled", ""], phases);
    }
}

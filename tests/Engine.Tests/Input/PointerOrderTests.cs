using System.Numerics;
using Xunit;

namespace Engine.Tests.Input;

public class PointerOrderTests
{
    /// <summary>Hears everything, and counts what is still open.</summary>
    private sealed class Ear(List<string> wrong) : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag
    {
        public int Downs, Drags, Overs;

        public void OnPointerDown(PointerEvent e) => Downs++;
        public void OnPointerUp(PointerEvent e) => Expect(--Downs >= 0, "up without down");
        public void OnPointerClick(PointerEvent e) => Expect(Node.ActiveInHierarchy, "click while hidden");
        public void OnPointerEnter(PointerEvent e) => Expect(++Overs == 1, "entered twice");
        public void OnPointerExit(PointerEvent e) => Expect(--Overs == 0, "left twice");
        public void OnBeginDrag(PointerEvent e) => Drags++;
        public void OnDrag(PointerEvent e) => Expect(Drags > 0, "drag without begin");
        public void OnEndDrag(PointerEvent e) => Expect(--Drags >= 0, "end without begin");
        private void Expect(bool holds, string what) { if (!holds) wrong.Add($"{Name}: {what}"); }
    }

    [Theory]
    [InlineData(63)]
    [InlineData(94)]
    [InlineData(177)]
    public void Whatever_happens_each_press_drag_and_visit_has_one_end(int seed)
    {
        using var screen = new TestScreen();
        var random = new Random(seed);
        var wrong = new List<string>();
        var ears = new List<Ear>();
        for (var step = 0; step < 400; step++)
        {
            var node = ears.Count == 0 ? screen.Canvas : ears[random.Next(ears.Count)].Node;
            var place = new Vector2(random.Next(800), random.Next(800));
            var pointer = random.Next(2);
            switch (random.Next(14))
            {
                case < 2 when ears.Count < 12:
                    ears.Add(screen.Box(random.Next(300), random.Next(300), random.Next(100, 600), random.Next(100, 600), node).Attach(new Ear(wrong)));
                    break;
                case 2 when node != screen.Canvas: node.SetActive(!node.ActiveSelf); break;
                case 3 when ears.Count > 6: node.Destroy(); break;
                case 4 when ears.Count > 0: ears[random.Next(ears.Count)].Enabled = random.Next(3) > 0; break;
                case 5: screen.Run.Host.Send(new HostEvent.PressesLost()); break;
                case < 8: screen.Run.Host.Send(new HostEvent.PointerPressed(place, pointer)); break;
                case < 10: screen.Run.Host.Send(new HostEvent.PointerReleased(place, pointer)); break;
                default: screen.Run.Host.Send(new HostEvent.PointerMoved(place, pointer)); break;
            }
            if (random.Next(2) == 0) screen.Run.Frames();
            ears.RemoveAll(ear => !ear.Alive());
        }
        screen.Send(new HostEvent.PressesLost());
        screen.Send(new HostEvent.PointerMoved(new(-100)));
        foreach (var ear in ears) Assert.Equal((0, 0, 0), (ear.Downs, ear.Drags, ear.Overs));
        Assert.Empty(wrong);
        Assert.Empty(screen.Run.Errors);
    }
}

using System.Numerics;

namespace Engine.Tests.Input;

/// <summary>A running game with one canvas, and a hand that taps on it.</summary>
public sealed class TestScreen : IDisposable
{
    public TestScreen() => Canvas = AddCanvas(0);

    public TestRun Run { get; } = new();
    public Node Canvas { get; }

    public Node AddCanvas(int order) => Run.Game.Scenes.AddRoot(new Canvas(order).Node);

    /// <summary>Something that catches taps; the place is its bottom left corner on the screen.</summary>
    public Node Box(float x, float y, float width, float height, Node? parent = null)
    {
        var node = new Node($"{x},{y}")
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = Vector2.Zero,
            Pivot = Vector2.Zero,
            AnchoredPosition = new(x, y),
            SizeDelta = new(width, height)
        };
        node.Attach(new Panel { CatchesTaps = true });
        (parent ?? Canvas).Add(node);
        return node;
    }

    public void Press(float x, float y) => Send(new HostEvent.PointerPressed(new(x, y)));
    public void Release(float x, float y) => Send(new HostEvent.PointerReleased(new(x, y)));

    public void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>Drags over these places, one in each frame.</summary>
    public void Drag(params Vector2[] places)
    {
        Press(places[0].X, places[0].Y);
        foreach (var place in places[1..]) Send(new HostEvent.PointerMoved(place));
    }

    public void Send(params HostEvent[] events)
    {
        foreach (var happened in events) Run.Host.Send(happened);
        Run.Frames();
    }

    public void Dispose() => Run.Dispose();
}

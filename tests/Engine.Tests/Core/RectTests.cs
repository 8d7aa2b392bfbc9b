using System.Numerics;
using Xunit;

namespace Engine.Tests.Core;

public class RectTests
{
    [Fact]
    public void Anchors_follow_the_parent_and_a_new_parent_can_keep_the_place_on_screen()
    {
        var parent = new Node { SizeDelta = new Vector2(400, 200) };
        var child = parent.Add(new Node());
        child.Stretch(new Edges(10, 20, 30, 40));
        Assert.Equal(new Vector2(360, 140), child.Size);
        Assert.Equal(new Vector2(-10, 10), child.LocalPosition);

        parent.SizeDelta = new Vector2(500, 200);
        Assert.Equal(460, child.Width);

        var corner = parent.Add(new Node { AnchorMin = Vector2.One, AnchorMax = Vector2.One, Pivot = Vector2.One, AnchoredPosition = new Vector2(-5) });
        Assert.Equal(new Vector2(245, 95), corner.LocalPosition);

        var other = new Node { LocalScale = new Vector2(2), AnchoredPosition = new Vector2(100, 0), Rotation = 90 };
        var before = corner.WorldCorners();
        corner.SetParent(other, keepWorld: true);
        foreach (var (a, b) in before.Zip(corner.WorldCorners())) Assert.True(Vector2.Distance(a, b) < 0.01, $"{a} {b}");
    }
}

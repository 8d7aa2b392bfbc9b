using System.Numerics;
using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests.Tweens;

public class MotionTests
{
    [Fact]
    public void A_burst_can_be_played_again_and_leaves_nothing()
    {
        using var screen = new TestScreen();
        var particles = screen.Box(500, 500, 10, 10).Attach(new Particles { Count = 20 });
        particles.Play();
        screen.Run.Frames(30);
        particles.Play();
        screen.Run.Frames(40);
        Assert.Equal((true, 20), (particles.IsPlaying, particles.Node.Children.Count));
        Assert.Contains(particles.Node.Children, piece => Vector2.Distance(piece.WorldPosition, particles.Node.WorldPosition) > 300);
        screen.Run.Frames(30);
        Assert.Equal((false, 0), (particles.IsPlaying, particles.Node.Children.Count));
        Assert.Equal(0, screen.Run.Game.Tweens.Count);
    }
}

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

    [Fact]
    public void Coins_arrive_one_after_the_other_where_they_were_sent()
    {
        using var screen = new TestScreen();
        var layer = screen.Box(100, 100, 800, 800);
        var arrivals = new List<long>();
        layer.Fly(new GlowSprite(Look.Gold), new(300, 300), new(1000, 2500), () => arrivals.Add(screen.Run.Game.FrameNumber));
        var nearest = float.MaxValue;
        for (var i = 0; i < 90; i++)
        {
            screen.Run.Frames();
            foreach (var coin in layer.Children) nearest = Math.Min(nearest, Vector2.Distance(coin.WorldPosition, new(1000, 2500)));
        }
        Assert.Equal(9, arrivals.Distinct().Count());
        Assert.True(nearest < 150, $"{nearest}");
        Assert.Empty(layer.Children);
    }
}

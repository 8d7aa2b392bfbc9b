using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests.Core;

public class PaceTests
{
    private sealed class Turning : Component, IEndlessMovement
    {
        public int Steps { get; set; }
        public float Turned { get; set; }
        public void Move(float seconds) => (Steps, Turned) = (Steps + 1, Turned + seconds);
    }

    [Fact]
    public void What_moves_without_end_takes_larger_steps_while_nobody_plays()
    {
        using var screen = new TestScreen();
        using var picture = new MemoryScreen(72, 148);
        screen.Run.Host.Screen = picture;
        var turning = screen.Canvas.Attach(new Turning());
        var glows = 0;
        Tween.Virtual(0, 1, 1, _ => glows++).Loops(-1);
        void CountAnew() => (turning.Steps, turning.Turned, glows) = (0, 0, 0);

        screen.Tap(1, 1);
        screen.Run.Frames(100);
        CountAnew();
        screen.Run.Frames(60);
        Assert.Equal((60, 60), (turning.Steps, glows));
        Assert.Equal(1.0 / 60, screen.Run.Game.Pace.FrameLength);

        screen.Run.Frames(180);
        CountAnew();
        screen.Run.Frames(60);
        Assert.Equal((12, 12), (turning.Steps, glows));
        Assert.Equal(1, turning.Turned, 0.09f);
        Assert.Equal(1.0 / 12, screen.Run.Game.Pace.FrameLength);
        Tween.Virtual(0, 1, 1, _ => { });
        Assert.Equal(1.0 / 30, screen.Run.Game.Pace.FrameLength);

        screen.Press(1, 1);
        CountAnew();
        screen.Run.Frames(600);
        Assert.Equal((600, 600), (turning.Steps, glows));
        Assert.Equal(1.0 / 60, screen.Run.Game.Pace.FrameLength);
    }
}

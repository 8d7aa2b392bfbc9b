using Xunit;

namespace Engine.Tests.Tweens;

public class TweenTests
{
    [Fact]
    public void A_sequence_plays_its_parts_in_time_and_can_be_killed_with_and_without_its_end()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        float x = 0, y = 0;
        Sequence Make() => new Sequence()
            .Append(Tween.To(() => x, v => x = v, 10, 0.5).Ease(Ease.Linear).OnComplete(() => heard.Add("x")))
            .Join(Tween.To(() => y, v => y = v, 4, 0.25).Ease(Ease.Linear).OnComplete(() => heard.Add("y")))
            .AppendInterval(0.25).AppendCallback(() => heard.Add("call")).OnComplete(() => heard.Add("end"));

        Make();
        run.Frames(2, 0.25);
        Assert.Equal((10, 4), (x, y));
        Assert.Equal(["y", "x"], heard);
        run.Frames(1, 0.25);
        Assert.Equal(["y", "x", "call", "end"], heard);

        x = 0; heard.Clear();
        Make().Kill(complete: true);
        Assert.Equal(10, x);
        Assert.Equal(["x", "y", "call", "end"], heard);

        x = 0; heard.Clear();
        var killed = Make();
        run.Frames(1, 0.1);
        killed.Kill();
        run.Frames(5, 0.25);
        Assert.Equal(2, x, 3);
        Assert.Empty(heard);
        Assert.Equal(0, run.Game.Tweens.Count);
    }

    [Fact]
    public void Back_and_forth_returns_to_its_start()
    {
        using var run = new TestRun();
        float x = 3;
        var seen = new List<float>();
        Tween.To(() => x, v => seen.Add(x = v), 5, 0.25).Ease(Ease.Linear).Loops(2, backAndForth: true);
        run.Frames(10, 0.125);
        Assert.Equal([4, 5, 4, 3], seen);
    }

    [Fact]
    public void A_call_at_the_very_end_is_never_lost()
    {
        using var run = new TestRun();
        var calls = 0;
        for (var i = 1; i <= 300; i++) new Sequence().AppendInterval(i / 60.0).AppendCallback(() => calls++);
        run.Frames(310);
        Assert.Equal(300, calls);
    }

    [Fact]
    public void A_part_whose_target_is_gone_leaves_the_others_as_they_were()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        var (gone, stays) = (run.Game.Scenes.AddRoot(new Node()), run.Game.Scenes.AddRoot(new Node()));
        Tween Grow(Node node, string name) => Tween.Virtual(0, 1, 0.3, _ => Assert.True(node.Alive())).Target(node).OnComplete(() => heard.Add(name));
        new Sequence()
            .Append(Grow(gone, "gone"))
            .Join(Grow(stays, "stays"))
            .Append(Grow(gone, "gone"))
            .AppendCallback(() => heard.Add($"{run.Game.FrameNumber}"));
        run.Frames(1, 0.1);
        gone.Destroy();
        run.Frames(6, 0.1);
        Assert.Equal(["stays", "6"], heard);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Whoever_hears_of_its_end_may_ask_for_it_once_more()
    {
        using var run = new TestRun();
        var ends = 0;
        foreach (var byHand in new[] { true, false })
        {
            var target = new object();
            void End() => run.Game.Tweens.Kill(target, complete: true);
            Tween.Virtual(0, 1, 0.1, x => { if (x > 0.5) End(); }).Target(target).OnComplete(() => { ends++; End(); });
            if (byHand) End();
            else run.Frames(3, 0.06);
        }
        Assert.Equal(2, ends);
    }
}

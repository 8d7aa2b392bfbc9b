/*
 * Takes one ball through a list of named movements, one after another. OnCreated builds the ball,
 * remembers its place and starts the coroutine Play, which says each name and then waits for its
 * tween. The movements share the ball, so each begins with what the earlier ones left behind.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Utils;

namespace Samples;

/// <summary>A ball that can do all of them.</summary>
public sealed class MovesSample() : Sample("Whatever has a place, a size or a colour can be moved to another one. A movement ends with its object.")
{
    protected override void OnCreated()
    {
        var ball = Stage.Add(Kit.Frame(Look.VioletFill, 60).Square(120).At(0.5f, 0.5f));
        // The colour belongs to the panel that the frame brought along, but fading needs an
        // AlphaGroup, which is attached here.
        var (paint, shine) = (ball.Get<Panel>()!, ball.Attach(new AlphaGroup()));
        // Has to be read before Play moves the ball, because three of the movements count from it.
        var home = ball.WorldPosition;
        StartTask(Play());

        IEnumerator Play()
        {
            // The entries are functions, so a tween is made only when its turn comes and not while
            // the list is built. With 19 entries of 0.5 the tour takes about 9.5 seconds, which
            // fits into the 12 that a run without a window lasts.
            foreach (var (name, move) in new (string, Func<double, Tween>)[]
            {
                ("to the right, unit by unit", time => ball.TweenDOMoveX(home.X + 300, time, snapping: true)),
                ("up", time => ball.TweenDOMoveY(home.Y + 100, time)),
                ("home", time => ball.TweenDOMove(home, time)),
                ("beside its parent's middle", time => ball.TweenDOLocalMoveX(-200, time)),
                ("into the middle", time => ball.TweenDOLocalMove(0, time)),
                ("away from its anchor", time => ball.TweenDOAnchorPosX(150, time)),
                ("above it", time => ball.TweenDOAnchorPosY(80, time)),
                ("back to it", time => ball.TweenDOAnchorPos(Vector2.Zero, time)),
                ("broad", time => ball.TweenDOSizeDelta(new(400, 120), time)),
                ("held at its left", time => ball.TweenDOPivotX(0, time)),
                ("flat", time => ball.TweenDOScaleY(0.3f, time)),
                ("narrow", time => ball.TweenDOScaleX(0.5f, time)),
                ("as it was", time => ball.TweenDoScale(Vector2.One, time)),
                ("popping up", time => ball.TweenDoScale(Vector2.Zero, Vector2.One, time)),
                ("turned", time => ball.TweenDOLocalRotate(45, time)),
                ("once around", time => ball.TweenDORotate(45, 360, time)),
                ("upright, the shorter way", time => ball.TweenDORotate(360, time, RotateMode.ShorterWay)),
                ("golden", time => paint.TweenDOColor(Look.Gold, time)),
                ("gone", time => shine.TweenDOFade(0, time)),
            })
            {
                Say(name);
                yield return move(0.5);
            }
        }
    }
}

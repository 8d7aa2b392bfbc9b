using System.Collections;
using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.TopPush;

namespace App.Core.Income;

/// <summary>Carries what came in while the player was away.</summary>
public sealed class MissedIncomeSignal : ISignal<BigInteger>;

/// <summary>
/// Shows what came in while the player was away: the sum rises to the counter of his screen, and that runs from where he left it.
/// It begins when the counter is seen; behind a window the counter runs on, and the sum waits.
/// </summary>
public sealed class MissedIncomeView(SoftCurrencyView counter, Node purse) : Component
{
    /// <summary>The start's cover fades, and the eye arrives.</summary>
    private const double SecondsToLook = 0.7;
    private const double SecondsToCount = 3, SecondsToRise = 0.35, SecondsToRead = 5, SecondsToLeave = 0.4;
    private const float Below = 8;

    private TaskHandle? m_Task;
    private Tween? m_Run;
    private Node? m_Sum;
    private BigInteger m_Missed;

    protected override void OnCreated() => EventManagerWithContextClean.Listen<MissedIncomeSignal, BigInteger>(this, OnIncome);
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<MissedIncomeSignal>(this);
    protected override void OnDisabled() => End();

    private bool IsSeen => Runtime.Focus.HasFocus && (Runtime.Pointer.HitAt(counter.Place) is not { } hit || hit.IsIn(Node) || Node.IsIn(hit));

    private void OnIncome(BigInteger sum)
    {
        if (!Node.ActiveInHierarchy) return;
        // He may have left again before he saw the last one.
        m_Missed = m_Run is { IsFinished: false } ? m_Missed + sum : sum;
        End();
        m_Task = StartTask(Show());
    }

    private IEnumerator Show()
    {
        m_Run = counter.Run(m_Missed, SecondsToCount).Pause();
        for (var seen = 0.0; seen < SecondsToLook; seen = IsSeen ? seen + Runtime.FrameTime : 0) yield return null;
        // He has spent money meanwhile, and has seen the counter: nothing is left to run.
        if (m_Run.IsFinished)
        {
            End();
            yield break;
        }
        m_Run.Play();
        for (var rise = Rise(); !rise.IsFinished;)
        {
            var isSeen = IsSeen;
            m_Sum!.SetActive(isSeen);
            if (isSeen) rise.Play();
            else rise.Pause();
            yield return null;
        }
        End();
    }

    private Sequence Rise()
    {
        var layer = Runtime.Scenes.FindAll<TopPushCanvas>().First().GetTransform();
        var corner = layer.FromWorld(purse.ToWorld(new(purse.Rect.XMin, purse.Rect.YMin))) - new Vector2(0, Below);
        var figures = layer.FromWorld(counter.Place).X - corner.X;
        // Covers the figures below the counter, but not the bar of the level.
        var height = Runtime.Scenes.FindAll<ClickerView>().Any() ? 210f : 230;
        m_Sum = layer.Add(new Node("Missed income").Sized(purse.Width, height).At(0.5f, 0.5f));
        (m_Sum.Pivot, m_Sum.AnchoredPosition) = (new(0, 1), corner);
        m_Sum.SetFirst();
        // Comes and goes behind the edges of its place: no figure shines through another one.
        m_Sum.Attach(new Mask { Radius = Look.CardRadius });
        var plate = m_Sum.Add(Kit.Frame(Look.CardFill, Look.CardRadius, 30).Sized(purse.Width, height).At(0.5f, 0.5f, up: -height));
        plate.Add(Kit.Text(Look.Caption).Says("income", "income/away").AtTop(60, 24, figures));
        plate.Add(TapEffects.Sum(out var text, TextAlign.Left).Fills(figures, 60, 30));
        text.ShowSum(m_Missed, text.Size, "+");
        return new Sequence()
            .Append(Tween.Move(plate, default, SecondsToRise).Ease(Ease.OutCubic))
            .AppendInterval(SecondsToRead)
            .Append(Tween.Move(plate, new(0, height), SecondsToLeave).Ease(Ease.InSine))
            .Target(m_Sum);
    }

    private void End()
    {
        m_Sum?.Destroy();
        m_Sum = null;
        StopTask(m_Task);
    }
}

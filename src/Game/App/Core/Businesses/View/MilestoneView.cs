using System.Numerics;
using App.Core.UI;

namespace App.Core.Businesses;

/// <summary>What all businesses earn an hour has one figure more: for a moment that is read over the large button, which goes on taking taps.</summary>
public sealed class MilestoneView : Component
{
    private const double Seconds = 4, SecondsToFade = 0.4;

    private readonly Text m_Sum;
    private readonly Node m_Plate;
    private readonly Particles m_Confetti;
    private Tween? m_Leaving;

    public MilestoneView()
    {
        Node.Named("Milestone");
        Node.Holding(
            new Node("Confetti").At(0.5f, 0.5f).As(out var confetti),
            Kit.Frame(Look.Night.WithAlpha(215), Look.CardRadius).Named("Plate").Fills().Hidden().As(out m_Plate).Holding(
                Kit.Text(out m_Sum, Look.Figure.In(Look.Gold), align: TextAlign.Center),
                Kit.Text(Look.Label.In(Look.Text), align: TextAlign.Center).Says("business", "business/milestone")));
        m_Plate.Attach(new Line(Axis.Vertical) { Padding = new Edges(40, 0), AlignAlong = Align.Center, FillsAcross = true });
        m_Plate.Marked(Look.Gold);
        m_Confetti = confetti.Attach(Celebration.Confetti(Seconds));
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<IncomeMilestoneSignal, BigInteger>(this, Show);
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<IncomeMilestoneSignal>(this);

    private void Show(BigInteger sum)
    {
        m_Leaving?.Kill();
        m_Sum.Content = Money.FormatWithStrip(sum);
        m_Plate.SetActive(true);
        m_Plate.Appear();
        Celebration.Large(m_Plate);
        // The next one waits until this one has left.
        Attention.Take(Seconds + SecondsToFade);
        m_Confetti.Play();
        this.CallLater(Leave, Seconds);
    }

    private void Leave() => m_Leaving = Tween.Fade(m_Plate.Get<AlphaGroup>()!, 0, SecondsToFade).OnComplete(() => m_Plate.SetActive(false));
}

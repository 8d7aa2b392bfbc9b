using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Does a business's `QuickStep`. While there is none the button is gone.</summary>
public sealed class StepButton : Component
{
    private readonly Button m_Button;
    private readonly Image m_Sign;
    private readonly Text m_Sum, m_About;
    private readonly float m_Height;
    private double m_AppearedAt;
    private QuickStep? m_Step;

    public StepButton(float height)
    {
        m_Height = height;
        var size = 0.43f * height;
        Kit.ButtonFrame(out m_Button, Look.GreenFill, height).Named("Step").Hidden().Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(16, 0), AlignAlong = Align.Center, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Row(0.2f * size, Kit.Picture(out m_Sign, null, size), Kit.Text(out m_Sum, Look.Value.At(size))),
            Kit.Text(out m_About, Look.Caption.At(MathF.Min(Look.Label.Size, 0.72f * size)).In(Look.Text)));
        m_Button.OnClick.Set(() => (Runtime.RealSinceStart < m_AppearedAt + PointerInput.TimeToNotice ? Beneath : m_Step?.Do)?.Invoke());
    }

    /// <summary>What a tap meant that came before the button could be seen.</summary>
    public Action? Beneath { get; set; }

    /// <summary>What is hardly felt does not shine.</summary>
    public void Show(QuickStep? step, bool isFelt = true)
    {
        if (step != null && !Node.ActiveSelf && Node.Parent!.ActiveInHierarchy) m_AppearedAt = Runtime.RealSinceStart;
        Node.SetActive(step != null);
        m_Step = step;
        if (step == null) return;
        Node.Restyle((isFelt ? ButtonStyle.Buy : ButtonStyle.Plain) with { Height = m_Height });
        m_Sign.Sprite = Kit.Sprite(step.Sign);
        (m_Sum.Content, m_About.Content) = (Money.FormatWithStrip(step.Sum), step.About);
        m_Sum.Node.SetActive(step.Sum > 0);
    }
}

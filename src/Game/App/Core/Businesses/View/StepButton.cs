using App.Core.SkipIt;
using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Does a business's `QuickStep`. What cannot be done yet stands there as well, so that a quick second tap meets nothing else.</summary>
public sealed class StepButton : Component
{
    private readonly AlphaGroup m_Rest;
    private readonly Image m_Sign;
    private readonly Text m_Sum, m_About;
    private readonly float m_Height;
    private QuickStep? m_Step;
    private readonly TapGuard m_Guard = new();
    private double m_PaysFrom = double.MinValue;

    public StepButton(float height)
    {
        m_Height = height;
        var size = MathF.Min(0.43f * height, Look.Title.Size);
        Kit.ButtonFrame(out var button, Look.GreenFill, height).Named("Step").Hidden().Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(0.14f * height, 0), AlignAlong = Align.Center, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Row(0.2f * size, Kit.Picture(out m_Sign, null, size), Kit.Text(out m_Sum, Look.Value.At(size))),
            Kit.Text(out m_About, Look.Caption.At(MathF.Min(Look.Label.Size, 0.72f * size))));
        m_Rest = Node.Attach(new AlphaGroup());
        button.OnClick.Set(OnClick);
    }

    /// <summary>
    /// A hand that goes on tapping after an upgrade begins no break, however long it does. The second tap of a quick one pays for nothing else.
    /// </summary>
    private void OnClick()
    {
        if (Runtime.RealSinceStart < m_PaysFrom) return;
        if (m_Step is { TakesABreak: true })
        {
            if (!m_Guard.IsMeant()) return;
            // On its way down the list the hand would spend a ticket.
            Runtime.Pointer.WaitForRest();
        }
        m_Step?.Do();
    }

    /// <summary>Only what is worth it shines.</summary>
    public void Show(QuickStep? step, bool isWorthIt)
    {
        SetStep(step);
        Node.SetActive(step != null);
        if (step == null) return;
        var style = isWorthIt ? ButtonStyle.Buy : ButtonStyle.Plain;
        if (!step.CanPay) style = new(Look.FactFill, Look.Dim, m_Height);
        var sum = step.Sum.IsZero ? TranslationManager.TranslateRaw("free", "general") : (step.IsGain ? "+ " : "") + Money.FormatWithStrip(step.Sum);
        Fill(style, step.Picture ?? Kit.Sprite(step.Sign), sum, step.About);
        // A picture has its own colours.
        if (step.Picture != null) m_Sign.Color = SKColors.White;
        m_Rest.Interactable = step.CanPay;
    }

    /// <summary>An upgrade is on its way. A tap finishes it, if it takes long.</summary>
    public void ShowWork(string timeLeft, Action? finish)
    {
        SetStep(finish == null ? null : new QuickStep(SkipItButton.BreakSign, 0, "", finish) { TakesABreak = true });
        Node.SetActive(true);
        Fill(new(Look.FactFill, Look.Gold, m_Height), Kit.Sprite(finish == null ? MaterialIconKind.TimerOutline : SkipItButton.BreakSign), timeLeft, "");
        m_Rest.Interactable = finish != null;
    }

    private void SetStep(QuickStep? step)
    {
        if (step is { TakesABreak: true } && m_Step is not { TakesABreak: true }) m_Guard.BeNew();
        if (step is { IsGain: false } && m_Step != null && (step.Sum != m_Step.Sum || m_Step.IsGain))
            m_PaysFrom = Runtime.RealSinceStart + PointerInput.TimeToNotice;
        m_Step = step;
    }

    private void Fill(ButtonStyle style, Sprite sign, string sum, string about)
    {
        Node.Restyle(style);
        m_Sign.Sprite = sign;
        (m_Sum.Content, m_About.Content) = (sum, about);
        m_Sum.Node.SetActive(sum != "");
        m_About.Node.SetActive(about != "");
        m_Sign.Color = m_Sum.Color = m_About.Color = style.Text;
    }
}

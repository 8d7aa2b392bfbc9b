using App.Core.Currency;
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
    private double m_TicketSeenFrom;

    public StepButton(float height)
    {
        m_Height = height;
        var size = MathF.Min(0.43f * height, Look.Title.Size);
        Kit.ButtonFrame(out var button, Look.GreenFill, height).Named("Step").Hidden().Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(0.14f * height, 0), AlignAlong = Align.Center, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Row(0.2f * size, Kit.Picture(out m_Sign, null, size), Kit.Text(out m_Sum, Look.Value.At(size))),
            Kit.Text(out m_About, Look.Caption.At(MathF.Min(Look.Label.Size, 0.72f * size)).In(Look.Text)));
        m_Rest = Node.Attach(new AlphaGroup());
        // A hand that goes on tapping after the last upgrade spends no ticket.
        button.OnClick.Set(() => { if (m_Step is { CostsTicket: false } || Runtime.RealSinceStart > m_TicketSeenFrom) m_Step?.Do(); });
    }

    public bool HasStep => m_Step != null;

    /// <summary>What is hardly felt does not shine.</summary>
    public void Show(QuickStep? step, bool isFelt = true)
    {
        if (step is { CanPay: false })
        {
            Rest(step.Sign, Look.Dim, Money.FormatWithStrip(step.Sum), step.About);
            return;
        }
        if (step is { CostsTicket: true } && m_Step is not { CostsTicket: true }) m_TicketSeenFrom = Runtime.RealSinceStart + PointerInput.TimeToNotice;
        m_Step = step;
        Node.SetActive(step != null);
        if (step == null) return;
        Fill((isFelt ? ButtonStyle.Buy : ButtonStyle.Plain) with { Height = m_Height }, step.Sign, Look.Text, step.About);
        if (step.Picture != null) m_Sign.Sprite = step.Picture;
        m_Sum.Content = Money.FormatWithStrip(step.Sum);
        m_Sum.Node.SetActive(step.Sum > 0);
    }

    /// <summary>There is not enough money for it yet.</summary>
    public void ShowLater(UpgradeOffer next) => Rest(MaterialIconKind.ArrowUpBold, Look.Dim, Money.FormatWithStrip(next.Price), next.Gain);

    /// <summary>It is on its way.</summary>
    public void ShowWork(string timeLeft) => Rest(MaterialIconKind.TimerOutline, Look.Gold, timeLeft, "");

    private void Rest(MaterialIconKind sign, SKColor color, string sum, string about)
    {
        m_Step = null;
        Node.SetActive(true);
        Fill(new(Look.FactFill, color, m_Height), sign, color, about);
        m_Sum.Content = sum;
        m_Sum.Node.SetActive(true);
    }

    private void Fill(ButtonStyle style, MaterialIconKind sign, SKColor color, string about)
    {
        m_Rest.Interactable = m_Step != null;
        Node.Restyle(style);
        m_About.Node.SetActive(about != "");
        (m_Sign.Sprite, m_About.Content) = (Kit.Sprite(sign), about);
        m_Sign.Color = m_Sum.Color = m_About.Color = color;
    }
}

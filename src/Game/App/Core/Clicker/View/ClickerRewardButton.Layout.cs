using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButton
{
    private readonly Button m_Button;
    private readonly Text m_Description, m_About, m_Timer;
    private readonly Node m_Stage, m_Price, m_TimerPanel, m_AdIcon, m_TicketIcon;
    private readonly Slider m_Slider;

    public ClickerRewardButton(string key, string drawing, SKColor light)
    {
        Key = key;
        Node.Named(key).High(Height);
        Node.Holding(Kit.ButtonFrame(out m_Button, Look.CardFill, Height, Look.CardRadius).Fills());
        Node.Children[0].Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Children[0].Holding(
            Kit.Stage(AssetCatalog.Picture(drawing), light, Picture).As(out m_Stage),
            Kit.Column(0,
                Kit.Text(out m_Description, Look.Heading), Kit.Text(out m_About, Look.Label), Kit.Space(12),
                Kit.Row(24,
                    Kit.Bar(out m_Slider, Look.GoldFill, 36).Wide(0).Grow(),
                    Kit.Text(out m_Timer, Look.Label.In(Look.Gold))).As(out m_TimerPanel)).Wide(0).Grow(),
            Kit.Frame(Look.GoldFill, 52, Shadow.Of(Look.Orange), Look.ButtonRim).Named("Price").Square(132).As(out m_Price).Holding(
                Kit.Icon(MaterialIconKind.PlayBoxOutline, 70, Look.DarkText).At(0.5f, 0.5f).As(out m_AdIcon),
                Kit.Icon(MaterialIconKind.Ticket, 74, Look.DarkText).At(0.5f, 0.5f).Hidden().As(out m_TicketIcon)));
    }
}

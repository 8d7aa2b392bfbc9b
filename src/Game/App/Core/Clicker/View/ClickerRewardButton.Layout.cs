using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButton
{
    private readonly Button m_Button;
    private readonly Text m_Description, m_Timer;
    private readonly Node m_TimerPanel, m_AdIcon, m_TicketIcon;
    private readonly Slider m_Slider;

    public ClickerRewardButton(string key, string nameKey, string drawing, SKColor light)
    {
        Key = key;
        Node.Name = key;
        Node.Holding(Kit.ButtonFrame(out m_Button, Look.CardFill, 300, Look.CardRadius).Fills());
        Node.Children[0].Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Children[0].Holding(
            Kit.Stage(AssetCatalog.Picture(drawing), light, 252),
            Kit.Column(10,
                Kit.Text(out m_Description, Look.Value),
                Kit.Row(20,
                    Kit.Text(Look.Label).Says("general", nameKey).Grow(),
                    Kit.Icon(MaterialIconKind.PlayBoxOutline, 64, Look.Dim).As(out m_AdIcon),
                    Kit.Icon(MaterialIconKind.Ticket, 64, Look.Gold).Hidden().As(out m_TicketIcon)),
                Kit.Row(24, Kit.Bar(out m_Slider, Look.GoldFill, 36).Wide(0).Grow(), Kit.Text(out m_Timer, Look.Label.In(Look.Gold))).As(out m_TimerPanel)).Wide(0).Grow());
    }
}

public sealed partial class ClickerRewardTimerPanel
{
    private readonly Text m_Description, m_Timer;

    public ClickerRewardTimerPanel(string key, string drawing, SKColor light)
    {
        Key = key;
        Node.Name = $"{key} timer";
        Node.Holding(Kit.Frame(new Fill(new(0x7A, 0x2E, 0x6E), new(0x34, 0x19, 0x4F)), Look.CardRadius).Fills());
        var panel = Node.Children[0].Get<Panel>()!;
        (panel.Edge, panel.EdgeWidth, panel.Shadow) = (Look.Orange, 5, Shadow.Of(Look.Pink));
        Node.Children[0].Attach(new Line(Axis.Horizontal) { Padding = new Edges(32, 0), Spacing = 20, AlignAcross = Align.Center });
        Node.Children[0].Holding(
            Kit.Stage(AssetCatalog.Picture(drawing), light, 252),
            Kit.Column(0, Kit.Text(out m_Description, Look.Value), Kit.Text(out m_Timer, Look.Title.In(Look.Gold))).Grow());
        Node.SetActive(false);
    }
}

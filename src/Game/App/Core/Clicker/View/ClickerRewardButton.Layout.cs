using Material.Icons;

namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButton
{
    private readonly Button m_Button;
    private readonly Text m_Description, m_Timer;
    private readonly Node m_TimerPanel, m_AdIcon, m_TicketIcon;
    private readonly Slider m_Slider;

    public ClickerRewardButton(string key, string nameKey, MaterialIconKind icon, Fill fill)
    {
        Key = key;
        Node.Name = key;
        Node.Holding(Kit.ButtonFrame(out m_Button, Look.TileFill, 255, Look.CardRadius).Fills());
        Node.Children[0].Attach(new Line(Axis.Vertical) { Padding = new Edges(32, 28), Spacing = 18, FillsAcross = true, AlignAlong = Align.Center });
        Node.Children[0].Holding(
            Kit.Row(20,
                Kit.Tile(icon, fill, 122),
                Kit.Text(out m_Description, Look.Label.In(Look.Text)).Grow(),
                Kit.Icon(MaterialIconKind.PlayBoxOutline, 64, Look.Dim).As(out m_AdIcon),
                Kit.Icon(MaterialIconKind.Ticket, 64, Look.Gold).Hidden().As(out m_TicketIcon)),
            Kit.Row(20,
                Kit.Text(Look.Caption).Says("general", nameKey).Grow(),
                Kit.Row(14, Kit.Bar(out m_Slider, Look.GoldFill, 18).Wide(110), Kit.Text(out m_Timer, Look.Caption.In(Look.Gold))).As(out m_TimerPanel)));
    }
}

public sealed partial class ClickerRewardTimerPanel
{
    private readonly Text m_Description, m_Timer;

    public ClickerRewardTimerPanel(string key, MaterialIconKind icon, Fill fill)
    {
        Key = key;
        Node.Name = $"{key} timer";
        Node.Holding(Kit.Frame(Look.WellFill, Look.CardRadius).Fills());
        Node.Children[0].Attach(new Line(Axis.Horizontal) { Padding = new Edges(32, 0), Spacing = 20, AlignAcross = Align.Center });
        Node.Children[0].Holding(
            Kit.Tile(icon, fill, 122),
            Kit.Column(4, Kit.Text(out m_Description, Look.Label.In(Look.Text)), Kit.Text(out m_Timer, Look.Label.In(Look.Gold))).Grow());
        Node.SetActive(false);
    }
}

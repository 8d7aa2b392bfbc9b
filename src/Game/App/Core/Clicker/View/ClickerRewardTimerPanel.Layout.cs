using SkiaSharp;

namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardTimerPanel
{
    private static readonly Fill s_warm = new(new(0x7A, 0x2E, 0x6E), new(0x34, 0x19, 0x4F)), s_bar = new(Look.Gold, Look.Pink, 0);

    private readonly Text m_Description, m_Timer;
    private readonly Node m_Stage, m_About;
    private readonly Slider m_Slider;

    public ClickerRewardTimerPanel(string key, string nameKey, string drawing)
    {
        Key = key;
        Node.Named($"{key} timer").High(ClickerRewardButton.Height);
        Node.Holding(Kit.Frame(s_warm, Look.CardRadius, Shadow.Around(Look.Pink), Look.CardRim).Marked(Look.Orange).Fills());
        Node.Children[0].Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 50, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Children[0].Holding(
            Kit.Stage(AssetCatalog.Picture(drawing), Look.Orange, ClickerRewardButton.Picture).As(out m_Stage),
            Kit.Column(14,
                Kit.Row(20,
                    Kit.Column(0,
                        Kit.Text(out m_Description, Look.Heading),
                        Kit.Text(Look.Label.In(new SKColor(0xFF, 0xC2, 0xD6))).Says("general", nameKey).As(out m_About)).Wide(0).Grow(),
                    Kit.Text(out m_Timer, Look.Figure.In(Look.Gold), align: TextAlign.Right)),
                Kit.Bar(out m_Slider, s_bar, 36)).Wide(0).Grow());
        Node.SetActive(false);
    }
}

using App.Core.Clicker.Shortcuts;
using App.Core.SkipIt;

namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButton
{
    private const float Price = 132;

    private readonly SkipItButton m_Shortcut;
    private readonly Text m_Description, m_About, m_Timer;
    private readonly Node m_TimerPanel;
    private readonly Slider m_Slider;

    public ClickerRewardButton(ClickerShortcut shortcut)
    {
        Key = shortcut.Key;
        Kit.ButtonFrame(out var button, Look.CardFill, ClickerRewardButtonsView.CardHeight, Look.CardRadius).Named(Key).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 0, 40, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Stage(AssetCatalog.Picture(shortcut.Drawing), shortcut.Light, 190),
            Kit.Column(0,
                Kit.Text(out m_Description, Look.Heading),
                Kit.Row(24,
                    Kit.Text(out m_About, Look.Label).Wide(0).Grow(),
                    Kit.Text(out m_Timer, Look.Label.In(Look.Gold))),
                Kit.Space(8),
                Kit.Bar(out m_Slider, Look.GoldFill, 30).As(out m_TimerPanel))
                .Wide(0)
                .Grow(),
            Kit.Frame(Look.GoldFill, 52, Shadow.Of(Look.Orange), Look.ButtonRim).Named("Price").Square(Price).As(out var price));
        m_Shortcut = new SkipItButton(button, price, 0.55f * Price, Look.DarkText);
        m_Shortcut.Init(shortcut.TellClick);
    }
}

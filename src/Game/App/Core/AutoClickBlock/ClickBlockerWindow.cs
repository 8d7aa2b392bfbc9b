using Material.Icons;

namespace App.Core.AutoClickBlock;

/// Asks the player to rest for a moment.
public sealed class ClickBlockerWindow : WindowView
{
    private readonly Text m_Timer;

    public ClickBlockerWindow() => Kit.Popup(Node, 1000,
        Kit.Row(0, Align.Center, Kit.Tile(MaterialIconKind.HandFrontRight, Look.RedFill, 240)),
        Kit.Paragraph(out _, Look.Heading).Says("clicker_block", "clicker_block/text"),
        Kit.Text(out m_Timer, Look.Figure.In(Look.Gold), align: TextAlign.Center));

    public void SetTimerText(string text) => m_Timer.Content = text;
}

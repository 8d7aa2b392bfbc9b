namespace App.Core.AutoClickBlock;

/// <summary>Asks the player to rest for a moment.</summary>
public sealed class ClickBlockerWindow : WindowView
{
    private readonly Text m_Timer;

    public ClickBlockerWindow()
    {
        Kit.Popup(Node,
            Kit.Message(AssetCatalog.Picture("hand"), Look.Violet,
                Kit.Paragraph(Look.Question).Says("clicker_block", "clicker_block/text"),
                Kit.Text(out m_Timer, Look.Figure.In(Look.Gold), align: TextAlign.Center)));
    }

    public void SetTimerText(string text) => m_Timer.Content = text;
}

namespace App.Core.InfoScreen;

public sealed partial class InfoScreen
{
    private readonly Text m_Title;
    private readonly Step[] m_Steps;

    public InfoScreen(int steps)
    {
        m_Steps = new Step[steps];
        var rows = new Node[steps];
        for (var i = 0; i < steps; i++)
        {
            rows[i] = Kit.Row(46,
                Kit.Picture(out var image, null, 190),
                Kit.Paragraph(out var text, Look.Body, align: TextAlign.Left).Grow()).Named("Step" + (i + 1));
            m_Steps[i] = new Step(rows[i], image, text);
        }
        Kit.Popup(Node, 1240,
        [
            Kit.Paragraph(out m_Title, Look.Title),
            .. rows,
            Kit.Space(10),
            Kit.Button(out var close, ButtonStyle.Brand).Named("CloseButton").Says("info_screens", "info_screen/close"),
        ]);
        close.OnClick.Set(Close);
    }
}

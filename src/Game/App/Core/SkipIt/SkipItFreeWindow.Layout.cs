namespace App.Core.SkipIt;

public sealed partial class SkipItFreeWindow
{
    private readonly Text m_Prize;
    private readonly Button m_Accept;

    public SkipItFreeWindow()
    {
        Kit.Popup(Node,
            Kit.Message(AssetCatalog.Picture("ticket"), Look.Gold,
                Kit.Text(out m_Prize, Look.Question, align: TextAlign.Center),
                Kit.Paragraph(Look.Answer).Says("skipit", "skipit/use_text")),
            Kit.Foot,
            Kit.Button(out m_Accept, ButtonStyle.Reward).Named("Accept").Says("skipit", "skipit/accept"));
    }
}

namespace App.Core.UI.Windows.InfoPopup;

public sealed partial class InfoPopupView
{
    private readonly Text m_Title, m_Description, m_AcceptText, m_DeclineText;
    private readonly Button m_AcceptButton, m_DeclineButton;

    public InfoPopupView() => Kit.Popup(Node,
        Kit.Message(Kit.Paragraph(out m_Title, Look.Question), Kit.Paragraph(out m_Description, Look.Answer)),
        Kit.Foot,
        Kit.Button(out m_AcceptButton, out m_AcceptText, ButtonStyle.Brand).Named("AcceptButton"),
        Kit.Button(out m_DeclineButton, out m_DeclineText, ButtonStyle.Plain).Named("DeclineButton"));
}

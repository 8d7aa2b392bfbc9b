namespace App.Core.UI.Windows.InfoPopup;

public sealed partial class InfoPopupView
{
    private readonly Text m_Title, m_Description, m_AcceptText, m_DeclineText;
    private readonly Button m_AcceptButton, m_DeclineButton;
    private readonly Node m_Shine;
    private readonly Image m_Picture;

    public InfoPopupView()
    {
        var message = Kit.Message(null, Look.Violet,
            Kit.Paragraph(out m_Title, Look.Question),
            Kit.Paragraph(out m_Description, Look.Answer));
        m_Shine = message.Find("Shine")!;
        m_Shine.Find("Picture")!.Add(Kit.Picture(out m_Picture, null, 760).At(0.5f, 0.5f));
        Kit.Popup(Node,
            message,
            Kit.Button(out m_AcceptButton, out m_AcceptText, ButtonStyle.Brand).Named("AcceptButton"),
            Kit.Button(out m_DeclineButton, out m_DeclineText, ButtonStyle.Plain).Named("DeclineButton"));
    }
}

namespace App.Core.UI.Windows.InputPopup;

public sealed partial class InputPopupView
{
    private readonly Text m_Title, m_Description, m_InputDescription, m_AcceptText, m_DeclineText;
    private readonly TextField m_Input;
    private readonly Button m_AcceptButton, m_DeclineButton;

    public InputPopupView()
    {
        Kit.Popup(Node,
            Kit.Message(Kit.Paragraph(out m_Title, Look.Question), Kit.Paragraph(out m_Description, Look.Answer)),
            Kit.Field(out m_Input, out m_InputDescription).Named("Input"),
            Kit.Foot,
            Kit.Button(out m_AcceptButton, out m_AcceptText, ButtonStyle.Brand).Named("AcceptButton"),
            Kit.Button(out m_DeclineButton, out m_DeclineText, ButtonStyle.Plain).Named("DeclineButton"));
        m_Input.MainButton = m_AcceptButton;
    }
}

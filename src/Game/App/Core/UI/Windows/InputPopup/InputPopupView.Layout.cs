namespace App.Core.UI.Windows.InputPopup;

public sealed partial class InputPopupView
{
    private readonly Text m_Title, m_Description, m_InputDescription, m_AcceptText, m_DeclineText;
    private readonly TextField m_Input;
    private readonly Button m_AcceptButton, m_DeclineButton;

    public InputPopupView()
    {
        var field = Kit.Frame(Look.WellFill, 50, catchesTaps: true).Named("Input").High(170);
        field.Add(Kit.Text(out var label, Look.Heading, align: TextAlign.Center).Fills(50, 0, 50));
        field.Add(Kit.Text(out m_InputDescription, Look.Label, align: TextAlign.Center).Named("Placeholder").Fills(50, 0, 50));
        m_Input = field.Attach(new TextField { Label = label });

        Kit.Popup(Node, PopupLook.Width,
            Kit.Paragraph(out m_Title, Look.Title),
            Kit.Paragraph(out m_Description, Look.Body),
            field,
            Kit.Button(out m_AcceptButton, out m_AcceptText, ButtonStyle.Brand).Named("AcceptButton"),
            Kit.Button(out m_DeclineButton, out m_DeclineText, ButtonStyle.Plain).Named("DeclineButton"));
    }
}

namespace App.Core.ResetProgress;

/// <summary>Asks once more, and says what would be lost.</summary>
public sealed class ResetProgressView : WindowView
{
    private readonly Button m_Button;
    private readonly Text m_ButtonText;

    public ResetProgressView()
    {
        Kit.Popup(Node.Named("ResetProgressView"),
            Kit.Message(AssetCatalog.Picture("street-plot"), Look.Red,
                Kit.Paragraph(Look.Question).Says("settings", "settings/reset_title"),
                Kit.Paragraph(Look.Answer).Says("settings", "settings/reset_text")),
            Kit.Foot,
            Kit.Button(out var close, ButtonStyle.Brand).Named("CloseButton").Says("settings", "settings/keep"),
            Kit.Button(out m_Button, out m_ButtonText, ButtonStyle.Danger).Named("ConfirmButton"));
        close.OnClick.ReplaceAll(Close);
    }

    public void Init(Action dataResetCallback) => m_Button.OnClick.ReplaceAll(dataResetCallback);

    public void SetButtonText(string text) => m_ButtonText.Content = text;
    public void SetButtonInteractable(bool isInteractable) => m_Button.Interactable = isInteractable;
}

namespace App.Core.UI.Windows.DownloadProgressPopup;

public sealed partial class DownloadProgressPopupView
{
    private readonly Text m_ProgressText;
    private readonly Slider m_ProgressBar;
    private readonly Button m_AcceptButton;

    public DownloadProgressPopupView() => Kit.Popup(Node,
        Kit.Paragraph(Look.Question).Says("shell_popups", "download/title"),
        Kit.Text(out m_ProgressText, Look.Figure, align: TextAlign.Center).Named("Progress"),
        Kit.Bar(out m_ProgressBar, Look.ProgressFill),
        Kit.Foot,
        Kit.Button(out m_AcceptButton, ButtonStyle.Buy).Named("AcceptButton").Says("shell_popups", "download/accept"));
}

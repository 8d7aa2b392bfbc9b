namespace Common.SupportMail;

public sealed partial class SupportMailWindow
{
    private readonly Text m_Title, m_Message;
    private readonly Button m_RewardButton, m_CloseButton;

    public SupportMailWindow() =>
        Kit.Window(Node.Named("SupportMailWindow"), Kit.Text(out m_Title, Look.Title), out m_CloseButton,
            Kit.Paragraph(out m_Message, Look.Body),
            Kit.Foot,
            Kit.Button(out m_RewardButton, ButtonStyle.Reward).Named("RewardButton").Says("general", "ok"));
}

using Material.Icons;

namespace Common.Internet;

public sealed partial class NoInternetWindow
{
    private readonly Button m_OkButton;
    private readonly Text m_TextButton;

    public NoInternetWindow() =>
        Kit.Popup(Node.Named("NoInternetWindow"),
            Kit.Message(MaterialIconKind.WifiOff, Look.RedFill,
                Kit.Paragraph(Look.Question).Says("required_internet", "required_internet/title"),
                Kit.Paragraph(Look.Answer).Says("required_internet", "required_internet/text")),
            Kit.Foot,
            Kit.Button(out m_OkButton, out m_TextButton, ButtonStyle.Brand).Named("OkButton"));
}

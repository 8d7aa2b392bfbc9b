using Material.Icons;

namespace Common.Internet;

public sealed partial class NoInternetWindow
{
    private readonly Button m_OkButton;
    private readonly Text m_TextButton;

    public NoInternetWindow() =>
        Kit.Popup(Node.Named("NoInternetWindow"), 1100,
            Kit.Tile(MaterialIconKind.WifiOff, Look.RedFill, 260),
            Kit.Button(out m_OkButton, out m_TextButton, ButtonStyle.Brand).Named("OkButton"));
}

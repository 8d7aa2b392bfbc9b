using Material.Icons;

namespace App.Core.RequiredInternet;

public sealed partial class RequiredInternetWindow
{
    private readonly Button m_Button;
    private readonly AnimatedThrobber m_Throbber = new(110);

    public RequiredInternetWindow()
    {
        Kit.Screen(Node.Named("RequiredInternetWindow"));
        Node.Add(Kit.Column(Look.Gap,
            Kit.Message(MaterialIconKind.WifiOff, Look.RedFill,
                Kit.Text(Look.Title, align: TextAlign.Center).Says("required_internet", "required_internet/title"),
                Kit.Paragraph(out _, Look.Body).Says("required_internet", "required_internet/text")),
            Kit.Button(out m_Button, ButtonStyle.Brand).Named("RetryButton").Says("general", "retry"),
            Kit.Row(0, Align.Center, m_Throbber.Node.Hidden()).High(160)).Fills(160, 900, 160, 740));
    }
}

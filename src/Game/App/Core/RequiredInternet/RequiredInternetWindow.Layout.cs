namespace App.Core.RequiredInternet;

public sealed partial class RequiredInternetWindow
{
    private readonly Button m_Button;
    private readonly AnimatedThrobber m_Throbber = new(110);

    public RequiredInternetWindow()
    {
        Kit.Screen(Node.Named("RequiredInternetWindow"));
        Node.Add(Kit.Popup(new Node("Popup"),
            Kit.Message(AssetCatalog.Picture("plug"), Look.Red,
                Kit.Text(Look.Question, align: TextAlign.Center).Says("required_internet", "required_internet/title"),
                Kit.Paragraph(Look.Answer).Says("required_internet", "required_internet/text")),
            Kit.Button(out m_Button, ButtonStyle.Brand).Named("RetryButton").Says("general", "retry"),
            Kit.Row(0, Align.Center, m_Throbber.Node.Hidden())));
    }
}

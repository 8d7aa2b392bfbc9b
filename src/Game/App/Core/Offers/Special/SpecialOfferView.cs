using App.Core.Shop;

namespace App.Core.Offers;

/// One template for all special offers: the goods are the picture, the price is only a button.
public sealed class SpecialOfferView : WindowView
{
    private const float Side = 1334;
    private const string Texts = "offers_inapp_localization";

    private readonly Panel m_Picture;
    private readonly Text m_Header, m_Timer, m_Price;
    private readonly Node m_Contents;
    private readonly Button m_BuyButton, m_CloseButton;

    public SpecialOfferView()
    {
        Kit.Window(Node.Named("SpecialOfferPopup"), out m_Picture, Side, out m_CloseButton,
            Kit.Space(16),
            Kit.Row(24).As(out m_Contents),
            Kit.Space(8),
            Kit.Button(out m_BuyButton, out m_Price, ButtonStyle.Reward with { Height = 220 }).Named("Buy"));
        m_Picture.Node.Holding(Kit.Column(20, Kit.Text(out m_Header, Look.Figure.At(130), align: TextAlign.Center).Named("Header"), Kit.Row(0, Align.Center, Kit.Clock(out m_Timer))).AtTop(300, 70, 180));
        m_CloseButton.OnClick.Set(Close);
    }

    public void Show(string key, OfferGoods goods, string price, Action buy)
    {
        m_Header.Content = TranslationManager.TranslateRaw(key, Texts);
        m_Picture.Picture = OfferScene.InPlace(goods, Side);
        foreach (var old in m_Contents.Children.ToArray()) old.Destroy();
        foreach (var item in goods.Items) m_Contents.Add(Thing(item.GroupName, item.LocalizedItemName));
        if (goods.Card != null) m_Contents.Add(Thing("card", goods.Card.GetCardType()));
        if (goods.Tickets > 0) m_Contents.Add(Cell(
            Kit.Row(0, Align.Center, Kit.Picture(out _, AssetCatalog.Picture("ticket"), 120)),
            Kit.Text(Look.Label.In(Look.Text), TranslationManager.Format("offer/tickets", Texts, goods.Tickets), TextAlign.Center)).Wide(290));
        m_Price.Content = price;
        m_BuyButton.OnClick.Set(buy);
    }

    public void UpdateTimer(string time) => m_Timer.Content = time;

    /// "The ship" and its name.
    private static Node Thing(string kind, string name) =>
        Cell(Kit.Text(Look.Label).Says(Texts, "offer/the_" + kind), Kit.Paragraph(out _, Look.Value.At(54), name, TextAlign.Left)).Wide(0).Grow();

    private static Node Cell(params ReadOnlySpan<Node> children)
    {
        var node = Kit.Frame(Look.PlainFill.To, 47).Named("Reward").High(230);
        node.Attach(new Line(Axis.Vertical) { Padding = new Edges(28, 0), Spacing = 4, AlignAlong = Align.Center, FillsAcross = true });
        return node.Holding(children);
    }
}

/// The same in the shop.
public sealed class SpecialOfferBanner : Component, IOfferBanner
{
    private const float Height = 1000;

    private readonly Panel m_Picture;
    private readonly Text m_Header, m_Names, m_Timer, m_Price;
    private readonly Button m_Button;

    public SpecialOfferBanner()
    {
        Kit.Scene(null, Look.Violet, Height).Named("SpecialOfferBanner").Attach(this);
        m_Picture = Node.Get<Panel>()!;
        Node.Holding(
            Kit.Row(24, Kit.Text(out m_Header, Look.Title).Named("Header").Wide(0).Grow(), Kit.Clock(out m_Timer)).AtTop(110, 44, 56),
            Kit.Text(out m_Names, Look.Label.In(Look.Text)).AtTop(60, 150, 56),
            Kit.Button(out m_Button, out m_Price, ButtonStyle.Reward).Named("Offer").AtBottom(172, 50, 56));
    }

    public void Init(Action buyCallback, string price)
    {
        m_Price.Content = price;
        m_Button.OnClick.Set(buyCallback);
    }

    public void Show(string key, OfferGoods goods, string names, Action onClick, string price)
    {
        Init(onClick, price);
        m_Names.Content = names;
        m_Header.Content = TranslationManager.TranslateRaw(key, "offers_inapp_localization");
        m_Picture.Picture = OfferScene.Of(goods, goods.Light, Canvas.Units.X - 2 * Look.Margin, Height, names == "" ? 170 : 230, Height - 250);
    }

    public void UpdateTimer(string time) => m_Timer.Content = time;
}

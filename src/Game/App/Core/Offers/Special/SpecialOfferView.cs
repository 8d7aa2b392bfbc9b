using App.Core.Shop;
using SkiaSharp;

namespace App.Core.Offers;

/// <summary>One template for all special offers: the goods are the picture, the price is only a button.</summary>
public sealed class SpecialOfferView : WindowView
{
    private const float Side = 1334;
    private const string Texts = "offers_inapp_localization";

    private readonly Panel m_Picture;
    private readonly Text m_Header, m_About, m_Timer, m_Price;
    private readonly Node m_Contents;
    private readonly Button m_BuyButton, m_CloseButton;

    public SpecialOfferView()
    {
        Kit.Window(Node.Named("SpecialOfferPopup"), out m_Picture, Side, out m_CloseButton,
            Kit.Paragraph(out m_About, Look.Value),
            Kit.Row(24).Apart(12).As(out m_Contents),
            Kit.Space(8),
            Kit.Foot,
            Kit.Button(out m_BuyButton, out m_Price, ButtonStyle.Reward with { Height = 236 }).Named("Buy"));
        m_Picture.Node.Holding(Kit.Column(20,
            Kit.Text(out m_Header, Look.Figure.At(144), align: TextAlign.Center).Named("Header"),
            Kit.Row(0, Align.Center, Kit.Clock(out m_Timer))).AtTop(380, 56, 180));
        var frame = m_Picture.Node.Parent!.Get<Panel>()!;
        (frame.Fill, frame.Glow, frame.Shadow) = (OfferScene.Foreground, default, Shadow.Around(Look.Violet));
        m_CloseButton.OnClick.ReplaceAll(Close);
    }

    public override Button? BackButton => m_CloseButton;

    public void Show(string key, OfferGoods goods, string price, Action buy)
    {
        (m_Header.Content, m_About.Content) = (TranslationManager.TranslateRaw(key, Texts), TranslationManager.TranslateRaw(key + "/about", Texts));
        m_Picture.Picture = OfferScene.InPlace(goods, Side);
        foreach (var old in m_Contents.Children.ToArray()) old.Destroy();
        var style = Look.Title.At(goods.Names.Count() == 1 ? 80 : goods.Extras.Count == 0 ? 66 : 50);
        foreach (var item in goods.Items) m_Contents.Add(Thing(item.GroupName, item.LocalizedItemName, style));
        if (goods.RewardCard != null) m_Contents.Add(Thing("card", goods.RewardCard.GetCardType(), style));
        foreach (var extra in goods.Extras) m_Contents.Add(Cell(
            Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture(extra.Picture), 190)),
            Kit.Text(Look.Label.In(Look.Text), extra.Text, TextAlign.Center)).Wide(320));
        m_Price.Content = price;
        m_BuyButton.OnClick.ReplaceAll(buy);
    }

    public void UpdateTimer(string time) => m_Timer.Content = TranslationManager.Format("offer/here_for", Texts, time);

    /// <summary>"The ship" and its name.</summary>
    private static Node Thing(string kind, string name, TextStyle style) =>
        Cell(Kit.Text(Look.Label.In(Look.Answer.Color)).Says(Texts, "offer/the_" + kind), Kit.Paragraph(style, name, TextAlign.Left)).Wide(0).Grow();

    private static Node Cell(params ReadOnlySpan<Node> children)
    {
        var node = Kit.Frame(SKColors.White.WithAlpha(30), 47, default, Look.CardRim).Named("Reward").High(300);
        node.Attach(new Line(Axis.Vertical) { Padding = new Edges(32, 0), Spacing = 4, AlignAlong = Align.Center, FillsAcross = true });
        return node.Holding(children);
    }
}

/// <summary>A special offer's card in the shop.</summary>
public sealed class SpecialOfferBanner : Component, IOfferBanner
{
    private const float Height = 1040;
    /// <summary>Width of what is told beside the things.</summary>
    private const float Told = 470;
    private const string Texts = "offers_inapp_localization";

    private readonly Panel m_Picture;
    private readonly Text m_Header, m_Timer, m_Price;
    private readonly Node m_Names;
    private readonly Button m_Button;

    public SpecialOfferBanner()
    {
        Kit.Scene(null, Look.Violet, Height).Named("SpecialOfferBanner").Attach(this);
        m_Picture = Node.Get<Panel>()!;
        Node.Holding(
            Kit.Column(24,
                Kit.Row(0, Kit.Text(out m_Header, Look.Figure.At(128)).Named("Header").Wide(640)),
                Kit.Row(0, Kit.Clock(out m_Timer)),
                Kit.Column(18, new Edges(0, 14, 0, 0)).Named("Names").As(out m_Names)).AtTop(600, 48, 56),
            Kit.Button(out m_Button, out m_Price, ButtonStyle.Reward).Named("Offer").AtBottom(172, 50, 56));
    }

    public void Init(Action buyCallback, string price)
    {
        m_Price.Content = price;
        m_Button.OnClick.ReplaceAll(buyCallback);
    }

    public void UpdateBanner(string key, OfferGoods goods, Action onClick, string price)
    {
        Init(onClick, price);
        m_Header.Content = TranslationManager.TranslateRaw(key, Texts);
        foreach (var old in m_Names.Children.ToArray()) old.Destroy();
        m_Names.Add(Kit.Row(0, Kit.Paragraph(Look.Heading.At(58), TranslationManager.TranslateRaw(key + "/about", Texts), TextAlign.Left).Wide(Told)));
        foreach (var extra in goods.Extras) m_Names.Add(Kit.Row(20,
            Kit.Picture(AssetCatalog.Picture(extra.Picture), 130),
            Kit.Text(Look.Heading, extra.Text)));
        m_Picture.Picture = OfferScene.Beside(goods, Canvas.Units.X - 2 * Look.Margin, Height, 130, Height - 262);
    }

    public void UpdateTimer(string time) => m_Timer.Content = time;
}

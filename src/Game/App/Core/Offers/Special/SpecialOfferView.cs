using App.Core.Shop;

namespace App.Core.Offers;

/// One template for all special offers: the goods are the picture, the price is only a button.
public sealed class SpecialOfferView : WindowView
{
    private const float PictureHeight = 1400;

    private readonly Panel m_Picture;
    private readonly Text m_Header, m_Timer, m_Names, m_TicketsCount;
    private readonly Node m_TicketsView;
    private readonly Button m_BuyButton, m_CloseButton;
    private readonly Text m_Price;

    public SpecialOfferView()
    {
        Kit.Window(Node.Named("SpecialOfferPopup"), out m_Picture, PictureHeight, out m_CloseButton,
            Kit.Row(30,
                Kit.Well(Kit.Column(6, Kit.Text(Look.Label).Says("offers_inapp_localization", "offer/yours"), Kit.Paragraph(out m_Names, Look.Heading, align: TextAlign.Left)).Wide(0).Grow()).High(300).Wide(0).Grow(),
                Kit.Well(Kit.Column(0, Kit.Row(0, Align.Center, Kit.Picture(out _, AssetCatalog.Picture("ticket"), 170)), Kit.Text(out m_TicketsCount, Look.Value, align: TextAlign.Center)).Wide(0).Grow()).High(300).Wide(380).As(out m_TicketsView)),
            Kit.Button(out m_BuyButton, out m_Price, ButtonStyle.Reward with { Height = 220 }).Named("Buy"));
        m_Picture.Node.Holding(Kit.Column(26, Kit.Text(out m_Header, Look.Question, align: TextAlign.Center).Named("Header"), Kit.Row(0, Align.Center, Kit.Clock(out m_Timer))).AtTop(260, 80, 160));
        m_CloseButton.OnClick.Set(Close);
    }

    public void Show(string key, OfferGoods goods, string price, Action buy)
    {
        m_Header.Content = TranslationManager.TranslateRaw(key, "offers_inapp_localization");
        m_Picture.Picture = OfferScene.Of(goods, goods.Light, Look.PopupWidth, PictureHeight, PictureHeight - 130);
        m_Names.Content = string.Join("\n", goods.Items.Select(item => item.LocalizedItemName).Concat(goods.Card == null ? [] : [TranslationManager.Format("offer/card", "offers_inapp_localization", goods.Card.GetCardType())]));
        m_TicketsView.SetActive(goods.Tickets > 0);
        m_TicketsCount.Content = TranslationManager.Format("offer/tickets", "offers_inapp_localization", goods.Tickets);
        m_Price.Content = price;
        m_BuyButton.OnClick.Set(buy);
    }

    public void UpdateTimer(string time) => m_Timer.Content = time;
}

/// The same in the shop.
public sealed class SpecialOfferBanner : Component, IOfferBanner
{
    private const float Height = 1000;

    private readonly Panel m_Picture;
    private readonly Text m_Header, m_Timer, m_Price;
    private readonly Button m_Button;

    public SpecialOfferBanner()
    {
        Kit.Scene(null, Look.Violet, Height).Named("SpecialOfferBanner").Attach(this);
        m_Picture = Node.Get<Panel>()!;
        Node.Holding(
            Kit.Row(24, Kit.Text(out m_Header, Look.Title).Named("Header").Wide(0).Grow(), Kit.Clock(out m_Timer)).AtTop(110, 44, 56),
            Kit.Button(out m_Button, out m_Price, ButtonStyle.Reward).Named("Offer").AtBottom(172, 50, 56));
    }

    public void Init(Action buyCallback, string price)
    {
        m_Price.Content = price;
        m_Button.OnClick.Set(buyCallback);
    }

    public void Show(string key, OfferGoods goods, Action open, string price)
    {
        Init(open, price);
        m_Header.Content = TranslationManager.TranslateRaw(key, "offers_inapp_localization");
        m_Picture.Picture = OfferScene.Of(goods, goods.Light, Canvas.Units.X - 2 * Look.Margin, Height, Height - 260);
    }

    public void UpdateTimer(string time) => m_Timer.Content = time;
}

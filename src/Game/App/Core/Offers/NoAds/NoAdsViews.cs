using App.Core.Shop;
using Material.Icons;

namespace App.Core.Offers.NoAds;

/// <summary>Offers a game without interruptions.</summary>
public sealed class NoAdsWindow : WindowView
{
    private readonly Text m_Price, m_OriginalPrice;
    private readonly Button m_CloseButton;

    public NoAdsWindow()
    {
        Kit.Popup(Node.Named("NoAdsWindow"),
            Kit.Message(MaterialIconKind.VolumeOff, Look.VioletFill,
                Kit.Text(Look.Question, align: TextAlign.Center).Says("offers_inapp_localization", "noads/title"),
                Kit.Paragraph(Look.Answer).Says("offers_inapp_localization", "noads/about")),
            Kit.Text(out m_OriginalPrice, Look.Label, align: TextAlign.Center).Named("Before"),
            Kit.Foot,
            Kit.Button(out var buy, out m_Price, ButtonStyle.Reward with { Height = 200 }).Named("Buy"),
            Kit.Button(out m_CloseButton, ButtonStyle.Plain).Named("Not now").Says("offers_inapp_localization", "offer/not_now"));
        buy.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<NoAdsBuySignal>);
        m_CloseButton.OnClick.ReplaceAll(Close);
    }

    public override Button BackButton => m_CloseButton;

    /// <summary>An empty original price is hidden.</summary>
    public void Init(string price, string originalPrice)
    {
        (m_Price.Content, m_OriginalPrice.Content) = (price, originalPrice);
        m_OriginalPrice.Node.SetActive(originalPrice != "");
    }
}

/// <summary>The card against advertisements in the shop.</summary>
public sealed class NoAdsBanner : Component, IOfferBanner
{
    private readonly Button m_BuyButton;
    private readonly Text m_Price, m_OriginalPrice;

    public NoAdsBanner() => Kit.Shining(Look.VioletFill,
        Kit.Row(36,
            Kit.Tile(MaterialIconKind.VolumeOff, Look.PlainFill, 150),
            Kit.Column(0,
                Kit.Text(Look.Heading).Says("offers_inapp_localization", "noads/title"),
                Kit.Text(out m_OriginalPrice, Look.Label.In(Look.Text)).Named("Before")).Wide(0).Grow(),
            Kit.Button(out m_BuyButton, out m_Price, ButtonStyle.Reward with { Height = 136 }).Named("Buy").Wide(380))).Named("NoAdsBanner").Attach(this);

    public void Init(Action buyCallback, string price)
    {
        m_Price.Content = price;
        m_BuyButton.OnClick.ReplaceAll(buyCallback);
    }

    public void SetOriginalPrice(string originalPrice)
    {
        m_OriginalPrice.Content = originalPrice;
        m_OriginalPrice.Node.SetActive(originalPrice != "");
    }
}

/// <summary>The way to the offer on the income screen.</summary>
public sealed class NoAdsButton : Component
{
    public NoAdsButton()
    {
        Kit.RoundButton(out var button, MaterialIconKind.VolumeOff, Look.PlainFill, Look.Text).Named("NoAds").Attach(this);
        button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<NoAdsButtonClickSignal>);
    }
}

using App.Core.Shop;
using Material.Icons;

namespace App.Core.Offers;

/// <summary>Offers more places, and says what they are good for.</summary>
public sealed class ExpansionWindow : WindowView
{
    private readonly Text m_Amount, m_Price;
    private readonly Button m_BuyButton, m_CloseButton;

    public ExpansionWindow()
    {
        Kit.Popup(Node.Named("ExpansionWindow"), out m_CloseButton,
            Kit.Message(
                AssetCatalog.Picture("icon_shop_expansion"),
                Look.Teal,
                Kit.Text(out m_Amount, Look.Question, align: TextAlign.Center),
                Kit.Paragraph(Look.Answer).Says("offers_inapp_localization", "expansion/about")),
            Kit.Foot,
            Kit.Button(out m_BuyButton, out m_Price, ButtonStyle.Reward with { Height = 200 }).Named("Buy"));
        m_CloseButton.OnClick.ReplaceAll(Close);
    }

    public override Button BackButton => m_CloseButton;

    public void Init(string price, int amount, Action onBuyClicked)
    {
        (m_Price.Content, m_Amount.Content) = (price, TranslationManager.Format("expansion/places", "offers_inapp_localization", amount));
        m_BuyButton.OnClick.ReplaceAll(onBuyClicked);
    }
}

/// <summary>The expansion's card in the shop.</summary>
public sealed class ExpansionBanner : Component, IOfferBanner
{
    private readonly Text m_IncreaseAmount, m_AvailableAmount, m_Price;
    private readonly Button m_BuyButton, m_InfoButton;

    public ExpansionBanner()
    {
        Kit.Card(Look.CardFill, new Edges(30, 28, 44, 28), 0,
            Kit.Row(36,
                Kit.Stage(AssetCatalog.Picture("icon_shop_expansion"), Look.Teal, 200),
                Kit.Column(0,
                    Kit.Text(Look.Label.In(Look.Text)).Says("offers_inapp_localization", "expansion/for"),
                    Kit.Row(24,
                        Kit.Text(out m_IncreaseAmount, Look.Title.At(92)),
                        Kit.Text(out m_AvailableAmount, Look.Body))).Wide(0).Grow(),
                Kit.RoundButton(out m_InfoButton, MaterialIconKind.InformationVariant, Look.PlainFill, Look.Text),
                Kit.Button(out m_BuyButton, out m_Price, ButtonStyle.Buy with { Height = 140 }).Named("Buy").Wide(340))).Named("ExpansionBanner").Attach(this);
    }

    public void Init(Action buyCallback, string price)
    {
        m_Price.Content = price;
        m_BuyButton.OnClick.ReplaceAll(buyCallback);
    }

    /// <summary>`available` says how often it can be had.</summary>
    public void UpdateAmount(int increase, int available)
    {
        m_BuyButton.Subject = available;
        m_IncreaseAmount.Content = $"+{increase}";
        m_AvailableAmount.Content = TranslationManager.Format("expand/available", "offers_inapp_localization", available);
    }

    public void SetInfoAction(Action infoAction) => m_InfoButton.OnClick.ReplaceAll(infoAction);
}

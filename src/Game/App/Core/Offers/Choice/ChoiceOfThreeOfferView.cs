using SkiaSharp;

namespace App.Core.Offers;

/// <summary>One of the offers to choose from.</summary>
public sealed record ChoiceOption(Offer Offer, OfferGoods Goods, string Price);
/// <summary>All of them together. The original price is what they cost one by one, when that is more.</summary>
public sealed record ChoiceBundle(Offer Offer, string Price, string OriginalPrice);

/// <summary>Each offer has its colour and shows its things instead of their names.</summary>
public sealed class ChoiceOfThreeOfferView : WindowView
{
    private const float OptionHeight = 660;
    private static readonly SKColor[] s_lights = [new(0x2F, 0x86, 0xE8), new(0xE8, 0x5C, 0x8A), new(0x8A, 0x5C, 0xF0)];

    private readonly Text m_Title, m_TimerText, m_BuyAllPriceText, m_BuyAllOriginalPriceText;
    private readonly Button m_CloseButton, m_BuyAllButton;
    private readonly Node m_Options, m_BuyAllPanel;

    public ChoiceOfThreeOfferView()
    {
        Kit.Page(Node.Named("ChoiceOfThreePopup"), Look.Violet,
            Kit.Row(28,
                Kit.Text(out m_Title, Look.Figure).Wide(0).Grow(),
                Kit.Clock(out m_TimerText)), out m_CloseButton,
            Kit.List(out _, out m_Options, 32));
        Node.Add(Kit.Footer(
            Kit.Row(28,
                Kit.Text(Look.Figure).Says("offers_inapp_localization", "choice/all").Wide(0).Grow(),
                Kit.Text(out m_BuyAllOriginalPriceText, Look.Title.In(Look.Dim)).Named("Original price").CrossedOut()),
            Kit.Button(out m_BuyAllButton, out m_BuyAllPriceText, ButtonStyle.Reward with { Height = 230 }).Named("Buy all")).As(out m_BuyAllPanel));
        m_CloseButton.OnClick.Set(Close);
    }

    public void Show(string title, IReadOnlyList<ChoiceOption> options, ChoiceBundle? all)
    {
        m_Title.Content = title;
        foreach (var old in m_Options.Children.ToArray()) old.Destroy();
        for (var i = 0; i < options.Count; i++) m_Options.Add(OptionNode(options[i], s_lights[i % s_lights.Length]));
        m_Options.Add(Kit.Space(560));
        m_BuyAllPanel.SetActive(all != null);
        if (all == null) return;
        m_BuyAllPriceText.Content = all.Price;
        m_BuyAllOriginalPriceText.Node.SetActive(all.OriginalPrice != "");
        m_BuyAllOriginalPriceText.Content = all.OriginalPrice;
        m_BuyAllButton.OnClick.Set(all.Offer.Buy);
    }

    public void UpdateTimer(string time) => m_TimerText.Content = TranslationManager.Format("offer/here_for", "offers_inapp_localization", time);

    private static Node OptionNode(ChoiceOption option, SKColor light)
    {
        var goods = option.Goods;
        var node = Kit.Scene(
            OfferScene.Of(goods, light, Canvas.Units.X - 2 * Look.Margin, OptionHeight, 26, goods.Extras.Count > 0 ? 494 : 616, OptionHeight - 196),
            light,
            OptionHeight).Named(option.Offer.Key);
        var extras = Kit.Row(20).Named("Extras");
        foreach (var extra in goods.Extras) extras.Add(Pill(extra.Picture, extra.Count));
        node.Holding(
            Kit.Row(20, extras.Wide(0).Grow(), Kit.Button(out var buy, ButtonStyle.Buy with { Height = 136 }, option.Price).Named("Buy").Wide(380))
                .AtBottom(136, 34, 44));
        buy.OnClick.Set(option.Offer.Buy);
        return node;
    }

    private static Node Pill(string picture, string text) =>
        Kit.Pill(Kit.Picture(new FittedSprite(AssetCatalog.Picture(picture)), 88), Kit.Text(Look.Heading, text))
            .High(112)
            .Filled(Look.Night.WithAlpha(140));
}

using SkiaSharp;

namespace App.Core.Offers;

/// <summary>An offer to choose.</summary>
public sealed record ChoiceOption(Offer Offer, OfferGoods Goods, string Price);

/// <summary>Three offers side by side; each has its colour and shows its things instead of their names.</summary>
public sealed class ChoiceOfThreeOfferView : WindowView
{
    private const float OptionHeight = 640, LowerHeight = 480;
    private static readonly SKColor[] s_lights = [new(0x2F, 0x86, 0xE8), new(0xE8, 0x5C, 0x8A), new(0x8A, 0x5C, 0xF0)];

    private readonly Text m_TimerText;
    private readonly ShortList<Panel> m_Options;
    private readonly BuyAllPanel m_BuyAllPanel = new(LowerHeight);

    public ChoiceOfThreeOfferView()
    {
        Kit.Page(Node.Named("ChoiceOfThreePopup"), Look.Violet,
            Kit.Text(Look.Figure).Says("offers_inapp_localization", "choice/title"), out var close,
            Kit.List(out _, out var options, 32));
        m_Options = new(options, () => Kit.Scene(null, default, OptionHeight).Get<Panel>()!);
        // Whoever taps the tabs or the reward of the screen behind buys nothing: there is only the time.
        Node.Holding(m_BuyAllPanel.Node, Kit.Row(0, Align.Center, Kit.Clock(out m_TimerText)).AtBottom(LowerHeight, 0));
        close.OnClick.ReplaceAll(Close);
    }

    public void UpdateInterface(IEnumerable<Offer> offers, Func<Offer, ChoiceOption> describe) =>
        m_Options.Show(offers, (scene, offer) => ShowOption(scene, describe(offer)), keepsPlaces: IsActive);

    public void ShowBuyAllPanel(string price, string originalPrice, Action buyAll) => m_BuyAllPanel.Show(price, originalPrice, buyAll);
    public void HideBuyAllPanel() => m_BuyAllPanel.Hide();

    public void UpdateTimer(string time) => m_TimerText.Content = TranslationManager.Format("offer/here_for", "offers_inapp_localization", time);

    private static void ShowOption(Panel scene, ChoiceOption option)
    {
        var (goods, light) = (option.Goods, s_lights[Math.Max(0, Array.IndexOf(ChoiceOffers.Singles, option.Offer.Key))]);
        var ground = OptionHeight - (goods.Extras.Count > 0 ? 166 : 44);
        scene.Picture = OfferScene.Of(goods, light, Canvas.Units.X - 2 * Look.Margin, OptionHeight, 26, ground, OptionHeight - 196);
        (scene.Fill, scene.Shadow) = (light, Shadow.Around(light));
        foreach (var old in scene.Node.Children.ToArray()) old.Destroy();
        var extras = Kit.Row(20).Named("Extras");
        foreach (var extra in goods.Extras) extras.Add(Pill(extra.Picture, extra.Count));
        scene.Node.Named(option.Offer.Key).Holding(
            Kit.Row(20, extras.Wide(0).Grow(), Kit.Button(out var buy, ButtonStyle.Buy with { Height = 136 }, option.Price).Named("Buy").Wide(380))
                .AtBottom(136, 34, 44));
        buy.OnClick.ReplaceAll(option.Offer.Buy);
    }

    private static Node Pill(string picture, string text) =>
        Kit.Pill(Kit.Picture(new FittedSprite(AssetCatalog.Picture(picture)), 88), Kit.Text(Look.Heading, text))
            .High(112)
            .Filled(Look.Night.WithAlpha(140));
}

/// <summary>The bundle of all that is left, below the single ones.</summary>
public sealed class BuyAllPanel : Component
{
    private readonly Text m_BuyAllPriceText, m_BuyAllOriginalPriceText;
    private readonly Button m_BuyAllButton;

    public BuyAllPanel(float below)
    {
        Kit.Footer(
            Kit.Row(28,
                Kit.Text(Look.Title).Says("offers_inapp_localization", "choice/all").Wide(0).Grow(),
                Kit.Text(out m_BuyAllOriginalPriceText, Look.Title.In(Look.Dim)).Named("Original price").CrossedOut(),
                Kit.Button(out m_BuyAllButton, out m_BuyAllPriceText, ButtonStyle.Reward with { Height = 160 }).Named("Buy all").Wide(430))).Named("BuyAllPanel").Attach(this);
        Node.Get<Line>()!.Padding = new Edges(Look.Margin, 40, Look.Margin, below);
    }

    /// <summary>An empty original price is hidden.</summary>
    public void Show(string price, string originalPrice, Action buyAll)
    {
        (m_BuyAllPriceText.Content, m_BuyAllOriginalPriceText.Content) = (price, originalPrice);
        m_BuyAllOriginalPriceText.Node.SetActive(originalPrice != "");
        m_BuyAllButton.OnClick.ReplaceAll(buyAll);
        Node.SetActive(true);
    }

    public void Hide() => Node.SetActive(false);
}

using App.Core.Raid;
using App.Core.SkipIt;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Shop;

public sealed partial class ShopWindow
{
    private readonly Node m_PageTabs;
    private readonly Toggle[] m_Toggles;
    private readonly Node[] m_Pages;
    private readonly ShopModuleView m_Tickets;
    private readonly SkipItInfoPanel m_TicketsInfo = new();
    private readonly ExpansionInfoPanel m_ExpansionInfo = new();

    public ShopWindow()
    {
        Kit.Page(Node.Named("ShopWindow"), Look.Gold,
            Kit.Row(28,
                Kit.Text(Look.Figure).Says("shop", "shop/title").Grow(),
                SkipItCurrencyView.Pill().High(122)), out var close,
            Kit.Segments(out m_Toggles,
                Kit.Text(Look.Label, align: TextAlign.Center).Says("shop", "shop/tickets"),
                Kit.Text(Look.Label, align: TextAlign.Center).Says("shop", "shop/raids")).As(out m_PageTabs),
            Kit.List(out _, out var main).Named("Main page").Hidden(),
            Kit.List(out _, out var raids).Named("Raids page").Hidden());
        m_Pages = [main.Parent!, raids.Parent!];

        main.Holding(
            Kit.Column(Look.Gap, Kit.Column(Look.Gap).Named("Offers").As(out var offers), WelcomeCard().As(out var welcome))
                .Named("Banners")
                .As(out var banners),
            (m_Tickets = new ShopModuleView("SkipIt",
                Kit.Row(40,
                    Kit.Text(Look.Heading).Says("shop", "shop/tickets"),
                    Kit.Text(Look.Body).Says("shop", "shop/tickets_about").Wide(0).Grow(),
                    Kit.RoundButton(out var info, MaterialIconKind.InformationVariant, Look.CardFill, Look.Dim).Named("Info")),
                new ShopLotView(Look.Blue), new ShopLotView(Look.Violet), new ShopLotView(Look.Orange))).Node,
            Kit.Space(40));
        m_Tickets.Lots[^1].Node.Marked(Look.Gold);
        info.OnClick.Set(m_TicketsInfo.ShowPanel);
        close.OnClick.Set(Close);
        (OffersPlace, BannersPlace, Welcome) = (offers, banners, welcome);

        raids.Holding((RaidPage = new RaidShopPage()).Node, Kit.Space(40));
        Node.Holding(m_TicketsInfo.Node, m_ExpansionInfo.Node);
    }

    public RaidShopPage RaidPage { get; }
    public Node OffersPlace { get; }
    /// <summary>Below the offers.</summary>
    public Node BannersPlace { get; }
    /// <summary>Shines while no offer does.</summary>
    public Node Welcome { get; }

    private static Node WelcomeCard()
    {
        const float Height = 1000, Middle = 667;
        var light = Look.Violet;
        return Kit.Scene(new SceneSprite()
            .Glow(Look.Gold.WithAlpha(150), Middle, 380, 620)
            .Rays(SKColors.White.WithAlpha(40), Middle, 380, 1100)
            .With(AssetCatalog.Picture("icon_shop_tickets_medium"), Middle - 340, 40, 680), light.Mix(Look.Night, 0.3), Height)
            .Named("Welcome")
            .Holding(
            Kit.Column(12,
                Kit.Text(Look.Title, align: TextAlign.Center).Says("skipit", "skipit/skips"),
                Kit.Paragraph(Look.Answer).Says("skipit", "skipit/skips_about")).AtBottom(250, 50, 59));
    }
}

using App.Core.Raid;
using App.Core.SkipIt;
using Material.Icons;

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
            Kit.Column(Look.Gap, Kit.Column(Look.Gap).Named("Offers").As(out var offers)).Named("Banners").As(out var banners),
            (m_Tickets = new ShopModuleView(ShopController.SkipItModuleKey,
                Kit.Row(40,
                    Kit.Text(Look.Heading).Says("shop", "shop/tickets"),
                    Kit.Text(Look.Body).Says("shop", "shop/tickets_about").Wide(0).Grow(),
                    Kit.RoundButton(out var info, MaterialIconKind.InformationVariant, Look.CardFill, Look.Dim).Named("Info")))).Node,
            Kit.Space(40));
        info.OnClick.ReplaceAll(m_TicketsInfo.ShowPanel);
        close.OnClick.ReplaceAll(Close);
        (OffersPlace, BannersPlace) = (offers, banners);

        raids.Holding((RaidPage = new RaidShopPage()).Node, Kit.Space(40));
        Node.Holding(m_TicketsInfo.Node, m_ExpansionInfo.Node);
    }

    public RaidShopPage RaidPage { get; }
    public Node OffersPlace { get; }
    /// <summary>Place for the other banners, below the offers.</summary>
    public Node BannersPlace { get; }
}

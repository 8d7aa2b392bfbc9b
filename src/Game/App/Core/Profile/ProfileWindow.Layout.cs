/*
 * Builds the profile screen in its constructor: a top bar over a scrolling list with the player's
 * card, the invite button, net worth and its parts, the counts, and the earnings by source. The
 * small static methods each make one kind of cell and hand its text back through an out parameter.
 * Those texts land in fields, through which the rest of the class can fill in figures without
 * searching the tree. AlertTabs is set last and links feature names to badges.
 */
using App.Core.Cards;
using App.Core.Currency;
using App.Core.Offers.Referral;
using App.Core.Settings;
using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Profile;

public sealed partial class ProfileWindow
{
    /// <summary>
    /// Group of the texts on this screen; the cell methods add the "profile/" prefix to their keys,
    /// so "cash" is looked up as "profile/cash".
    /// </summary>
    private const string Texts = "profile";
    /// <summary>Room for the mark and the light of the card, which reach beyond it.</summary>
    private const float AboveCard = 20;
    /// <summary>
    /// One colour for each part of the net worth. The counts borrow from the same set, not always
    /// by meaning: planes use the colour of stocks, and ships and islands that of estate.
    /// </summary>
    private static readonly SKColor s_cash = Look.Green, s_businesses = Look.Violet, s_stocks = Look.Sky, s_estate = Look.Teal,
        s_transport = Look.Orange, s_collections = Look.Pink, s_crypto = Look.Gold;

    /// <summary>
    /// Readonly fields can be passed as out arguments only inside a constructor, so the layout that
    /// fills them has to stay there.
    /// </summary>
    private readonly Text m_TotalValueText, m_BusinessesValueText, m_StocksValueText,
        m_RealEstateValueText, m_TransportValueText, m_CollectionsValueText, m_CryptoValueText;
    private readonly Text m_BusinessCountText, m_RealEstateCountText, m_CompaniesBoughtCountText, m_CarsCountText, m_AircraftCountText,
        m_YachtsCountText, m_CollectiblesCountText, m_IslandsCountText, m_NFTCountText;
    private readonly Text m_ClickerEarningsText, m_BusinessEarningsText, m_RentEarningsText,
        m_DividendsEarningsText, m_TradingEarningsText, m_CryptoEarningsText;
    private readonly PartsBar m_Parts;
    private readonly ScrollView m_ScrollRect;
    private readonly InviteReferralButton m_InviteReferralButton = new();

    public MainCardView CardView { get; } = new();

    public ProfileWindow()
    {
        Kit.Screen(Node.Named("ProfileWindow"));
        // The list begins AboveCard higher than the bar's lower edge and has the same amount as
        // padding at its top. If the bar ended at 200, the list would start at 180 and its first
        // row at 200, which leaves the card's mark room inside the list.
        Node.Holding(
            Kit.List(out m_ScrollRect, out var rows, 32, new Edges(0, AboveCard, 0, 0))
                .Fills(Look.Margin, TopBar.Below - AboveCard, Look.Margin, MainCanvasBottomPanelView.Height),
            new TopBar().Node);
        // Rows appear in the order given here. The net worth has seven parts in rows of two, so an
        // empty space takes the eighth place and keeps the crypto cell from stretching over the
        // whole row.
        rows.Holding(
            CardView.Node,
            m_InviteReferralButton.Node,
            Kit.Card(Look.CardFill, new Edges(59, 38, 59, 42), 14,
                Kit.Row(20,
                    Kit.Column(0,
                        Kit.Text(Look.Label).Says(Texts, "profile/net_worth"),
                        Kit.Text(out m_TotalValueText, Look.Figure.At(140)).Named("Net worth"))
                        .Wide(0)
                        .Grow(),
                    Kit.RoundButton(out var settings, MaterialIconKind.Cog, Look.PlainFill, Look.Text).Named("SettingsButton")),
                Kit.Parts(out m_Parts).Apart(8),
                Kit.Row(24, Value(s_cash, "cash", out var balance), Value(s_businesses, "businesses", out m_BusinessesValueText)),
                Kit.Row(24, Value(s_stocks, "stocks", out m_StocksValueText), Value(s_estate, "estate", out m_RealEstateValueText)),
                Kit.Row(24, Value(s_transport, "vehicles", out m_TransportValueText), Value(s_collections, "collections", out m_CollectionsValueText)),
                Kit.Row(24, Value(s_crypto, "crypto_things", out m_CryptoValueText), Kit.Space().Wide(0))),
            Kit.Card(Look.CardFill, new Edges(44, 30, 30, 34), 22,
                Kit.Row(16,
                    Count(MaterialIconKind.BriefcaseVariant, s_businesses, "businesses", out m_BusinessCountText),
                    Count(MaterialIconKind.HomeCity, s_estate, "homes", out m_RealEstateCountText),
                    Count(MaterialIconKind.OfficeBuildingPlus, s_stocks, "companies", out m_CompaniesBoughtCountText)),
                Kit.Row(16,
                    Count(MaterialIconKind.CarSports, s_transport, "cars", out m_CarsCountText),
                    Count(MaterialIconKind.Airplane, s_stocks, "planes", out m_AircraftCountText),
                    Count(MaterialIconKind.SailBoat, s_estate, "ships", out m_YachtsCountText)),
                Kit.Row(16,
                    Count(MaterialIconKind.DiamondStone, s_collections, "collected", out m_CollectiblesCountText),
                    Count(MaterialIconKind.PalmTree, s_estate, "islands", out m_IslandsCountText),
                    Count(MaterialIconKind.Robot, s_cash, "nft", out m_NFTCountText))).Named("Counts"),
            Kit.Text(Look.Heading).Says(Texts, "profile/earned"),
            Earnings(MaterialIconKind.CursorPointer, Look.VioletFill, "tapping", out m_ClickerEarningsText,
                MaterialIconKind.BriefcaseVariant, new Fill(Look.Orange, Look.Pink), "businesses", out m_BusinessEarningsText),
            Earnings(MaterialIconKind.HomeCity, new Fill(Look.Teal, Look.Sky), "rent", out m_RentEarningsText,
                MaterialIconKind.HandCoin, Look.GoldFill, "dividends", out m_DividendsEarningsText),
            Earnings(MaterialIconKind.Finance, Look.GreenFill, "trading", out m_TradingEarningsText,
                MaterialIconKind.HexagonMultiple, new Fill(Look.Pink, Look.Violet), "crypto", out m_CryptoEarningsText),
            Kit.Space(20));
        // The balance text is a local and not a field because SoftCurrencyView receives it here,
        // along with the way to format a value.
        Node.Attach(new SoftCurrencyView(balance, value => SetFormattedText(balance, value)));
        settings.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<SettingsOpenSignal>);
        // The keys must match those used by callers that set a mark: ProfileController passes
        // "referral_offer" for the invite button. It also reads AlertTabs right after making the
        // window, so the tabs have to be ready when the constructor ends.
        AlertTabs = new() { [CardsConstants.FeatureName] = CardView.AlertBadge, ["referral_offer"] = m_InviteReferralButton.AlertBadge };
    }

    /// <summary>
    /// Width 0 with Grow makes cells share the row by growing, so a long amount does not claim more
    /// room than its neighbour.
    /// </summary>
    private static Node Value(SKColor color, string key, out Text value) =>
        Kit.Part(color, Kit.Text(Look.Caption).Says(Texts, "profile/" + key), out value).Wide(0).Grow();

    /// <summary>
    /// The icon's colour is mixed with white, so it differs from the plain colour that the value
    /// cells use.
    /// </summary>
    private static Node Count(MaterialIconKind icon, SKColor color, string key, out Text count) => Kit.Row(24,
        Kit.Icon(icon, 76, color.Mix(SKColors.White, 0.25)),
        Kit.Column(0,
            Kit.Text(out count, Look.Label.In(Look.Text)),
            Kit.Text(Look.Caption).Says(Texts, "profile/" + key)).Wide(0).Grow()).Wide(0).Grow();

    /// <summary>
    /// Makes a whole row of two cards at once, which is why each argument comes twice; both texts
    /// go back to the caller.
    /// </summary>
    private static Node Earnings(MaterialIconKind icon, Fill tile, string key, out Text value,
        MaterialIconKind icon2, Fill tile2, string key2, out Text value2) =>
        Kit.Row(32, Earned(icon, tile, key, out value), Earned(icon2, tile2, key2, out value2));

    /// <summary>
    /// The tile is centred across the card: 194 high with a tile of 126 leaves 34 above and below.
    /// Change the two numbers together.
    /// </summary>
    private static Node Earned(MaterialIconKind icon, Fill tile, string key, out Text value)
    {
        var card = Kit.Frame(Look.CardFill, Look.CardRadius, 24, catchesTaps: true).Named("Earned").High(194).Wide(0).Grow();
        card.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0), Spacing = 32, AlignAcross = Align.Center });
        return card.Holding(
            Kit.Tile(icon, tile, 126),
            Kit.Column(0,
                Kit.Text(Look.Caption).Says(Texts, "profile/" + key),
                Kit.Text(out value, Look.Label)).Wide(0).Grow());
    }
}

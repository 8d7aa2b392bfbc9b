using App.Core.Shop;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Packs to choose from, one below the other.</summary>
public sealed class RaidPackView : WindowView
{
    private const float Row = 450, Above = 200;

    private readonly List<(RaidPack Pack, ProductButton Button)> m_Packs = [];
    private readonly Action<RaidPack> m_Buy;
    private readonly RaidConfirmPanelView m_ConfirmPanelView = new("raid/replace", ButtonStyle.Sell, AssetCatalog.Picture("shield"));

    public RaidPackView(string title, string text, string picture, SKColor light, RaidPack[] packs, Action<RaidPack> buy)
    {
        m_Buy = buy;
        // Below lie the shop or the raids, not the screen that could be seen there. A tap beside the packs still leads back.
        Kit.Screen(Node, light).Get<Panel>()!.CatchesTaps = false;
        Kit.Popup(Node, Canvas.Units.X - 2 * Look.Margin,
        [
            Kit.Message(AssetCatalog.Picture(picture), light,
                Kit.Paragraph(Look.Question).Says("raid", title),
                Kit.Paragraph(Look.Answer).Says("raid", text)),
            .. packs.Select(Entry),
            Kit.Foot,
            Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close").Free().At(1, 1, -36, -36),
        ]);
        // The picture rises above the frame: both are centred together.
        Frame.At(0.5f, 0.5f, up: -Above / 2);
        // The best pack.
        m_Packs[^1].Button.Node.Parent!.Parent!.Marked(Look.Gold);
        close.OnClick.ReplaceAll(Close);
        Node.Add(m_ConfirmPanelView.Node);
    }

    /// <summary>Seconds for which the player is safe already. A pack takes their place: he is asked first.</summary>
    public Func<long> SecondsLeft { private get; set; } = () => 0;

    public override bool TryGoBack() => m_ConfirmPanelView.TryGoBack();

    private Node Entry(RaidPack pack)
    {
        var node = Kit.Frame(new Fill(pack.Light.Mix(Look.PlainFill.To, 0.6), Look.PlainFill.To, 0), Look.CardRadius, 16).High(Row);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 0, 40, 0), Spacing = 50, AlignAcross = Align.Center });
        var button = new ProductButton(ButtonStyle.Buy with { Height = 150 });
        node.Holding(
            Kit.Picture(out var picture, new StageSprite(AssetCatalog.Picture(pack.Picture), pack.Light, 0.98f), Row - 40),
            Kit.Column(4,
                Kit.Text(out var amount, Look.Figure),
                Kit.Text(Look.Body).Says("raid", pack.About),
                button.Node.Named(pack.Picture)).Wide(0).Grow());
        button.Goods = picture.Node.Attach(new AlphaGroup());
        amount.Content = TranslationManager.Format(pack.AmountText, "raid", pack.Amount);
        m_Packs.Add((pack, button));
        return node;
    }

    public void SetPrices(ProductsController products)
    {
        foreach (var (pack, button) in m_Packs) button.Init(products, pack.InappId, () => Buy(pack));
    }

    private void Buy(RaidPack pack)
    {
        if (SecondsLeft() is not (> 0 and var left))
        {
            m_Buy(pack);
            return;
        }
        m_ConfirmPanelView.Question = TranslationManager.Format(
            "raid/replace_about", "raid", RaidTexts.HoursAndMinutes(left), TranslationManager.Format(pack.AmountText, "raid", pack.Amount));
        m_ConfirmPanelView.Open(() =>
        {
            m_Buy(pack);
            m_ConfirmPanelView.Hide();
        }, m_ConfirmPanelView.Hide);
    }
}

using Material.Icons;
using SkiaSharp;

namespace App.Core.Raid;

/// <summary>A pack as the store knows it, and what the player gets.</summary>
public sealed record RaidPack(int ProductId, string Picture, SKColor Light, long Amount, string AmountText, string About);

/// <summary>Packs to choose from, one below the other.</summary>
public sealed class RaidPackView : WindowView
{
    private const float Row = 450, Above = 200;

    private readonly List<(RaidPack Pack, Button Button, Text Price)> m_Packs = [];
    private readonly Button m_Close;

    public RaidPackView(string title, string text, string picture, SKColor light, params RaidPack[] packs)
    {
        Kit.Popup(Node, Canvas.Units.X - 2 * Look.Margin,
        [
            Kit.Message(AssetCatalog.Picture(picture), light,
                Kit.Paragraph(out _, Look.Question).Says("raid", title),
                Kit.Paragraph(out _, Look.Answer).Says("raid", text)),
            .. packs.Select(Entry),
            Kit.RoundButton(out m_Close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close").Free().At(1, 1, -36, -36),
        ]);
        // Its picture, which rises above it, belongs to what stands in the middle.
        Node.Children[0].At(0.5f, 0.5f, up: -Above / 2);
        // The best one.
        m_Packs[^1].Button.Node.Parent!.Parent!.Marked(Look.Gold);
    }

    private Node Entry(RaidPack pack)
    {
        var node = Kit.Frame(new Fill(pack.Light.Mix(Look.PlainFill.To, 0.6), Look.PlainFill.To, 0), Look.CardRadius, 16).High(Row);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 0, 40, 0), Spacing = 50, AlignAcross = Align.Center });
        node.Holding(
            Kit.Picture(out _, new StageSprite(AssetCatalog.Picture(pack.Picture), pack.Light, 0.98f), Row - 40),
            Kit.Column(4,
                Kit.Text(out var amount, Look.Figure),
                Kit.Text(Look.Body).Says("raid", pack.About),
                Kit.Button(out var button, out var price, ButtonStyle.Buy with { Height = 150 }).Named(pack.Picture)).Wide(0).Grow());
        amount.Content = TranslationManager.Format(pack.AmountText, "raid", pack.Amount);
        m_Packs.Add((pack, button, price));
        return node;
    }

    public void Init(Func<RaidPack, string> priceOf, Action<RaidPack> buy)
    {
        m_Close.OnClick.Set(Close);
        foreach (var (pack, button, price) in m_Packs)
        {
            price.Content = priceOf(pack);
            button.OnClick.Set(() => buy(pack));
        }
    }
}

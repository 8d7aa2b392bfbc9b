using SkiaSharp;

namespace App.Core.Raid;

/// A pack as the store knows it, and what the player gets.
public sealed record RaidPack(int ProductId, string Picture, SKColor Light, long Amount, string AmountText, string About);

/// Packs to choose from, one below the other.
public sealed class RaidPackView : WindowView
{
    private const float Row = 450;

    private readonly List<(RaidPack Pack, Button Button, Text Price)> m_Packs = [];
    private readonly Button m_Close;

    public RaidPackView(string title, string text, string picture, SKColor light, params RaidPack[] packs)
    {
        Kit.Popup(Node, Canvas.Units.X - 2 * Look.Margin,
        [
            Kit.Message(AssetCatalog.Picture(picture), light, Kit.Paragraph(out _, Look.Question).Says("raid", title), Kit.Paragraph(out _, Look.Answer).Says("raid", text)),
            .. packs.Select(Entry),
            Kit.Button(out m_Close, ButtonStyle.Plain).Named("Close").Says("raid", "raid/not_now"),
        ]);
        // The best one.
        m_Packs[^1].Button.Node.Parent!.Parent!.Marked(Look.Gold);
    }

    private Node Entry(RaidPack pack)
    {
        var node = Kit.Frame(Look.PlainFill, Look.CardRadius, 16).High(Row);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 40, 0), Spacing = 50, AlignAcross = Align.Center });
        node.Holding(
            Kit.Stage(AssetCatalog.Picture(pack.Picture), pack.Light, Row - 48),
            Kit.Column(10,
                Kit.Text(out var amount, Look.Title),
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

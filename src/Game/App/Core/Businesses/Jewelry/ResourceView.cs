using System.Numerics;

namespace App.Core.Businesses;

/// One kind of gems with how many there are.
public sealed class ResourceView : Component
{
    private readonly Text m_Value;

    /// As a card on its stage, or small in a row.
    public ResourceView(string key, bool isCard)
    {
        ResourceKey = key;
        if (isCard)
        {
            var card = Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).Named(key);
            card.Attach(new Line(Axis.Vertical) { Padding = new Edges(18, 18, 18, 18), Spacing = 2, FillsAcross = true });
            card.Holding(
                new Node("Stage").High(250).As(out var stage),
                Kit.Text(out m_Value, Look.Heading, align: TextAlign.Center),
                Kit.Text(Look.Caption, align: TextAlign.Center).Says(JewelryLook.Texts, "gem/" + key)).Attach(this);
            stage.Attach(new Image { Sprite = new StageSprite(JewelryLook.Gem(key), JewelryLook.Light(key)) });
        }
        else Kit.Row(8, Kit.Picture(out _, JewelryLook.Gem(key), 76), Kit.Text(out m_Value, Look.Label.In(Look.Text))).Named(key).Attach(this);
    }

    public string ResourceKey { get; }
    public BigInteger Value { get; private set; }

    public void UpdateValue(BigInteger value, bool showUnits)
    {
        Value = value;
        m_Value.Content = showUnits ? JewelryLook.Amount(ResourceKey, value) : JewelryLook.Number(value);
    }

    public void SetColor(SkiaSharp.SKColor color) => m_Value.Color = color;
}

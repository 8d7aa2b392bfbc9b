using System.Numerics;

namespace App.Core.Businesses;

/// <summary>One kind of gems with how many there are.</summary>
public sealed class ResourceView : Component
{
    private readonly Text m_Value;
    private readonly Image m_Icon;
    private readonly bool m_IsCard;

    /// <summary>Makes a card with a stage, or a small view for a row.</summary>
    public ResourceView(string key, bool isCard)
    {
        (ResourceKey, m_IsCard) = (key, isCard);
        if (isCard)
        {
            var card = Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).Named(key);
            card.Attach(new Line(Axis.Vertical) { Padding = new Edges(18, 18, 18, 18), Spacing = 8, FillsAcross = true });
            card.Holding(
                new Node("Stage").High(262).As(out var stage),
                Kit.Text(out m_Value, Look.Heading, align: TextAlign.Center),
                Kit.Text(Look.Caption, align: TextAlign.Center).Says(Jewelry.Texts, "gem/" + key)).Attach(this);
            m_Icon = stage.Attach(new Image());
        }
        else Kit.Row(8,
            Kit.Picture(out m_Icon, null, 84),
            Kit.Text(out m_Value, Look.Label.In(Look.Text))).Named(key).Attach(this);
    }

    public string ResourceKey { get; }

    public void UpdateValue(BigInteger value, bool showUnits) =>
        m_Value.Content = showUnits ? JewelryLook.Amount(ResourceKey, value) : JewelryLook.Number(value);

    /// <summary>Shows the gem; one that is drawn without its shadow is smaller, or it would rise out of the card.</summary>
    public void SetSprite(Sprite? gem) =>
        m_Icon.Sprite = m_IsCard ? new StageSprite(gem, JewelryLook.Light(ResourceKey), zoom: gem is DrawingSprite { Foot: 1 } ? 0.76f : 0.8f) : gem;

    public void SetColor(SkiaSharp.SKColor color) => m_Value.Color = color;
}

namespace App.Core.Businesses;

/// <summary>On the one that brings most of all that the player can have now.</summary>
public static class BestMark
{
    /// <summary>A list leaves so much room for it above its first card.</summary>
    public const float Above = 16;
    private const float Width = 210, Height = 64;

    /// <summary>In the upper left corner of a card.</summary>
    public static Node AddTo(Node card, string texts = "business", string text = "business/best", float width = Width) =>
        card.Add(Kit.Frame(Look.GoldFill, Height / 2, 10)
            .Named("Best")
            .Sized(width, Height)
            .Free()
            .At(0, 1, 12, 14)
            .Hidden()
            .Holding(Kit.Text(Look.Caption.In(Look.DarkText), align: TextAlign.Center).Says(texts, text).Fills(12, 0, 12)));
}

using App.Core.Items;
using SkiaSharp;

namespace App.Core.Offers;

/// <summary>How a thing of an offer stands among the others: the picture behind it, its card, its light.</summary>
internal sealed record OfferItemLook(string? BackgroundSpriteKey, Sprite PanelSprite, SKColor GlowColor)
{
    /// <summary>The thing stands there together with the bank card of its offer.</summary>
    public bool HasCard { get; init; }

    private static readonly SKColor s_blue = new(99, 104, 255), s_orange = new(255, 102, 0), s_green = new(0, 200, 153), s_violet = new(123, 35, 255);
    private static readonly Sprite s_purplePanel = Panel(s_blue), s_orangePanel = Panel(s_orange), s_plainPanel = new FillSprite(Look.CardFill);

    public static OfferItemLook Of(string offerKey, string group) => (offerKey, group) switch
    {
        ("possibilities_offer", _) => new(ItemsConstants.GetCustomBackgroundName(offerKey), s_plainPanel, s_green) { HasCard = true },
        ("achievements_offer", _) => new(ItemsConstants.GetCustomBackgroundName(offerKey), s_plainPanel, s_violet) { HasCard = true },
        ("referral_offer", _) => new(ItemsConstants.GetCustomBackgroundName(offerKey), s_purplePanel, s_violet),
        (_, ItemsConstants.CarsName) => new("background_items_offer_car", s_purplePanel, s_blue),
        (_, ItemsConstants.ShipsName) => new("background_items_offer_ship", s_purplePanel, s_blue),
        (_, ItemsConstants.PlanesName or ItemsConstants.BikesName) => new("background_items_offer_plane", s_purplePanel, s_blue),
        ("radiance_offer", _) => new("background_items_offer_plane", s_orangePanel, s_orange),
        // A home is a picture by itself.
        (_, ItemsConstants.ApartmentsName) => new(null, s_orangePanel, s_orange),
        _ => new("background_items_achievements_offer", s_orangePanel, s_orange),
    };

    private static FillSprite Panel(SKColor color) => new(new Fill(color.Mix(Look.CardFill.From, 0.45), color.Mix(Look.CardFill.To, 0.7)));
}

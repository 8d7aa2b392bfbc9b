using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Pictures and words in which cars and ships differ. Its texts are those of its table that begin with `Vehicles`.</summary>
public sealed record FleetLook(string Category, string Table, string Vehicles, SKColor Light)
{
    /// <summary>The table of what is said of cars and ships alike.</summary>
    public const string Texts = "car_rental";

    public static readonly FleetLook Cars = new(CarRentalBusiness.FeatureName, Texts, "cars", Look.Sky)
    {
        Home = "icon_rental_garage",
        Sky = "car-park-sky",
        Top = "car-park-roof",
        Below = "car-park-floor",
        Closed = "car-park-closed",
    };

    public static readonly FleetLook Ships = new(Boating.FeatureName, "shipping_company", "ships", Look.Teal)
    {
        Home = "business_shipping_line",
        Sky = "harbour-sky",
        Top = "harbour-far",
        Below = "harbour-near",
        Closed = "harbour-closed",
        Front = "harbour-quay",
        HasTypes = true,
    };

    // Pictures: behind "My cars", over the whole scene, behind a place of the upper and of the lower line, where there is no place yet, and before a vehicle.
    public required string Home { get; init; }
    public required string Sky { get; init; }
    public required string Top { get; init; }
    public required string Below { get; init; }
    public required string Closed { get; init; }
    public string? Front { get; init; }
    public bool HasTypes { get; init; }

    public string Key(string text) => $"{Vehicles}/{text}";
}

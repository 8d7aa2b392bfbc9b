
namespace App.Core.Businesses;

public enum PlaceState { Taken, Free, Closed }

public sealed class FleetPlace(int number) : PooledData(typeof(FleetPlaceView))
{
    public bool IsTop => number % 2 == 0;
    public Vehicle? Vehicle { get; set; }
    public PlaceState State { get; set; }
    /// <summary>The vehicle came since the player last looked.</summary>
    public bool IsNew { get; set; }
}

/// <summary>Shows one place: who stands there, or that there is room.</summary>
public sealed class FleetPlaceView : PooledView
{
    private const float Width = (1440 - 2 * Look.Margin) / 3, Height = (FleetPlaces.Height - FleetPlaces.CountHeight) / 2, Side = 424;
    /// <summary>A place's pictures reach into the next places, so that nothing is seen between them.</summary>
    private const float Wider = 480;
    /// <summary>Height from the upper edge to the wheels.</summary>
    private const float Ground = 474;

    private readonly FleetLook m_Look;
    private readonly Image m_Back, m_Vehicle;
    private readonly Node m_Free;

    public FleetPlaceView(FleetLook look)
    {
        m_Look = look;
        Node.Named("Place").Sized(Width, Height);
        Node.Holding(
            Kit.Picture(out m_Back, null, Height).Wide(Wider).At(0.5f, 1),
            Kit.Picture(AssetCatalog.Picture("free-place"), 0).Sized(344, 216).Named("Free").At(0.5f, 1, 0, 216 - Ground + 24).As(out m_Free),
            Kit.Picture(out m_Vehicle, null, Side).Named("Vehicle"));
        if (look.Front is { } front) Node.Add(Kit.Picture(AssetCatalog.Picture(front), Height).Wide(Wider).At(0.5f, 1));
    }

    public override void SetData(PooledData data)
    {
        base.SetData(data);
        var place = (FleetPlace)data;
        m_Back.Sprite = AssetCatalog.Picture(place.State == PlaceState.Closed ? m_Look.Closed : place.IsTop ? m_Look.Top : m_Look.Below);
        m_Free.SetActive(place.State == PlaceState.Free);
        var picture = place.Vehicle?.Model?.Picture as DrawingSprite;
        // The harbour has its own water, so the ship is drawn without.
        m_Vehicle.Sprite = m_Look.Front == null ? picture : picture?.With(recipe => recipe with { HasGround = false });
        m_Vehicle.Node.SetActive(picture != null);
        m_Vehicle.Node.At(0.5f, 1, 0, Side * (picture?.Foot ?? 1) - Ground);
        if (place.IsNew) m_Vehicle.Node.Appear();
        place.IsNew = false;
    }
}

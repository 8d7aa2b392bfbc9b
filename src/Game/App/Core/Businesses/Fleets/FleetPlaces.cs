using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// The places of a fleet, two above each other, as far as there are any: each vehicle stands in its own, the first free one invites.
public sealed class FleetPlaces : Component
{
    public const float Height = 1246;
    private const float Foot = 178;
    /// At once. What is not there yet is closed.
    private const int ColumnsSeen = 3;

    private readonly PooledScrollRectController m_List = new(constraintCount: 2, spacing: 0, axis: Axis.Horizontal);
    private readonly List<FleetPlace> m_Places = [];
    private readonly Text m_Count, m_Capacity;
    private readonly StepBar m_Steps;
    private HashSet<Vehicle> m_Known = [];
    private Fleet? m_Fleet;

    /// `buy` and `look` are what a tap on a free and on a taken place does.
    public FleetPlaces(FleetLook look, Action buy, Action see)
    {
        Kit.Scene(new SceneSprite().With(AssetCatalog.Picture(look.Sky), 0, 0, Canvas.Units.X - 2 * Look.Margin, 540), look.Light, Height).Named("Places").Attach(this);
        var whole = Node.Add(new Node("Whole").Fills());
        whole.Attach(new Mask { Radius = Look.CardRadius });
        whole.Holding(
            m_List.Node.Named("List").Fills(0, 0, 0, Foot),
            Kit.Frame(new Fill(new SKColor(0x1C, 0x24, 0x62), new SKColor(0x13, 0x18, 0x48)), 0).Named("Count").AtBottom(Foot).Holding(
                Kit.Row(54,
                    Kit.Text(Look.Heading).Says(look.Table, look.Key("all")),
                    Kit.Steps(out m_Steps, new Fill(Look.Sky, Look.Teal, 0)).Wide(0).Grow(),
                    Kit.Row(14, Kit.Text(out m_Count, Look.Figure), Kit.Text(out m_Capacity, Look.Heading.In(Look.Dim)))).Fills(59, 0, 59)));
        m_List.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(FleetPlaceView)] = () => new FleetPlaceView(look, buy, see) });
    }

    public void Show(Fleet fleet)
    {
        var isSame = m_Fleet == fleet;
        m_Fleet = fleet;
        (m_Count.Content, m_Capacity.Content) = ($"{fleet.Vehicles.Count}", $"/ {fleet.Capacity}");
        (m_Steps.Count, m_Steps.Done) = ((int)Math.Min(fleet.Capacity, int.MaxValue), fleet.Vehicles.Count);

        var places = 2 * (int)Math.Max(ColumnsSeen, (fleet.Capacity + 1) / 2);
        while (m_Places.Count < places) m_Places.Add(new FleetPlace(m_Places.Count));
        for (var i = 0; i < places; i++)
        {
            var vehicle = i < fleet.Vehicles.Count ? fleet.Vehicles[i] : null;
            m_Places[i].Vehicle = vehicle;
            m_Places[i].State = vehicle != null ? PlaceState.Taken : i >= fleet.Capacity ? PlaceState.Closed : i == fleet.Vehicles.Count ? PlaceState.Inviting : PlaceState.Free;
            m_Places[i].IsNew = isSame && vehicle != null && !m_Known.Contains(vehicle);
        }
        m_Known = [.. fleet.Vehicles];
        var hasNew = m_Places.Exists(place => place.IsNew);
        if (!isSame || m_List.TotalElementsCount != places) m_List.Initialize(m_Places.Take(places));
        else m_List.Refresh();
        if (!isSame || hasNew) ShowColumn(fleet.Vehicles.Count / 2, places / 2);
        if (hasNew) this.CallLater(() => Celebration.Middle(Node), 0.2);
    }

    /// Parts of the next ones can be seen on both sides.
    private void ShowColumn(int column, int columns) =>
        m_List.Node.Get<ScrollView>()!.HorizontalPosition = Math.Clamp((column - 0.75f) / Math.Max(1, columns - ColumnsSeen), 0, 1);

    public void ShowLives()
    {
        foreach (var view in m_List.GetActiveElements()) ((FleetPlaceView)view).ShowLife();
    }
}

public enum PlaceState { Taken, Inviting, Free, Closed }

public sealed class FleetPlace(int number) : PooledData(typeof(FleetPlaceView))
{
    public bool IsTop => number % 2 == 0;
    public Vehicle? Vehicle { get; set; }
    public PlaceState State { get; set; }
    /// It came since the player last looked.
    public bool IsNew { get; set; }
}

public sealed class FleetPlaceView : PooledView
{
    private const float Width = (1440 - 2 * Look.Margin) / 3, Height = (FleetPlaces.Height - 178) / 2, Side = 424;
    /// Its pictures reach into the next places, so that nothing is seen between them.
    private const float Wider = 480;

    private readonly FleetLook m_Look;
    private readonly Image m_Back, m_Vehicle;
    private readonly Node m_Free, m_Plus, m_Life;
    private readonly Slider m_LifeLeft;
    private FleetPlace? m_Place;

    public FleetPlaceView(FleetLook look, Action buy, Action see)
    {
        m_Look = look;
        Node.Named("Place").Sized(Width, Height);
        Node.Holding(
            Kit.Picture(out m_Back, null, Height).Wide(Wider).At(0.5f, 1),
            new Node("Tap").Fills().As(out var tap).Holding(
                Kit.Picture(out _, AssetCatalog.Picture("free-place"), 0).Sized(344, 216).Named("Free").At(0.5f, 1, 0, 216 - look.Ground + 24).As(out m_Free).Holding(
                    Kit.Frame(Look.GreenFill, 52, 16).Square(104).At(0.5f, 0.5f).As(out m_Plus).Holding(Kit.Icon(MaterialIconKind.Plus, 68, Look.Text).At(0.5f, 0.5f))),
                Kit.Picture(out m_Vehicle, null, Side).Named("Vehicle")));
        if (look.Front is { } front) Node.Add(Kit.Picture(out _, AssetCatalog.Picture(front), Height).Wide(Wider).At(0.5f, 1));
        Node.Add(Kit.Bar(out m_LifeLeft, Look.GoldFill, 16).Named("Life").Wide(260).At(0.5f, 1, 0, -look.Ground - 24).As(out m_Life));
        tap.Attach(new Image { Alpha = 0, CatchesTaps = true });
        tap.Attach(new Button()).OnClick.Set(() =>
        {
            if (m_Place?.State == PlaceState.Taken) see();
            else if (m_Place?.State != PlaceState.Closed) buy();
        });
    }

    public override void SetData(PooledData data)
    {
        base.SetData(data);
        var place = m_Place = (FleetPlace)data;
        m_Back.Sprite = AssetCatalog.Picture(place.State == PlaceState.Closed ? m_Look.Closed : place.IsTop ? m_Look.Top : m_Look.Below);
        m_Free.SetActive(place.State is PlaceState.Free or PlaceState.Inviting);
        m_Plus.SetActive(place.State == PlaceState.Inviting);
        m_Vehicle.Node.SetActive(place.Vehicle != null);
        m_Life.SetActive(place.Vehicle != null);
        ShowLife();
        if (place.Vehicle?.Model?.Picture is not DrawingSprite picture) return;
        // The harbour is painted already.
        m_Vehicle.Sprite = m_Look.Front == null ? picture : picture.With(recipe => recipe with { HasGround = false });
        m_Vehicle.Node.At(0.5f, 1, 0, Side * picture.Foot - m_Look.Ground);
        if (place.IsNew) m_Vehicle.Node.Appear();
        place.IsNew = false;
    }

    /// The line before it is full when it is new.
    public void ShowLife()
    {
        if (m_Place?.Vehicle is { } vehicle) m_LifeLeft.Value = MathF.Ceiling(50 * (1 - vehicle.Progress / Math.Max(1, vehicle.Durability))) / 50;
    }
}

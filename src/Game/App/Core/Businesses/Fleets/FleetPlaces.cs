/*
 * Draws a fleet as columns of two places that scroll sideways, above a line with the number of
 * vehicles, the capacity and a bar. Show does the work on each call: it writes the fleet into the
 * reused m_Places and compares it with m_Known, the vehicles of the call before. From that follow
 * which places are marked new, whether the list scrolls, and whether there is a celebration.
 */
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The places of a fleet, two above each other, as far as there are any: each vehicle stands in its own.</summary>
public sealed class FleetPlaces : Component
{
    public const float Height = 1246;
    /// <summary>Height of the line that counts the vehicles.</summary>
    public const float CountHeight = 178;
    /// <summary>Columns that fit into the scene; places that were not bought yet are closed.</summary>
    private const int ColumnsSeen = 3;

    private readonly PooledScrollRectController m_List = new(constraintCount: 2, spacing: 0, axis: Axis.Horizontal);
    /// <summary>
    /// Only grows; a smaller fleet uses the first ones. Each number equals its index, which is how
    /// a place knows whether it is in the upper line.
    /// </summary>
    private readonly List<FleetPlace> m_Places = [];
    private readonly Text m_Count, m_Capacity;
    private readonly StepBar m_Steps;
    private HashSet<Vehicle> m_Known = [];
    private Fleet? m_Fleet;

    public FleetPlaces(FleetLook look)
    {
        Kit.Scene(new SceneSprite().With(AssetCatalog.Picture(look.Sky), 0, 0, Canvas.Units.X - 2 * Look.Margin, 540), look.Light, Height)
            .Named("Places")
            .Attach(this);
        var whole = Node.Add(new Node("Whole").Fills());
        whole.Attach(new Mask { Radius = Look.CardRadius });
        whole.Holding(
            m_List.Node.Named("List").Fills(0, 0, 0, CountHeight),
            Kit.Frame(new Fill(new SKColor(0x1C, 0x24, 0x62), new SKColor(0x13, 0x18, 0x48)), 0).Named("Count").AtBottom(CountHeight).Holding(
                Kit.Row(54,
                    Kit.Text(Look.Heading).Says(look.Table, look.Key("all")),
                    Kit.Steps(out m_Steps, new Fill(Look.Sky, Look.Teal, 0)).Wide(0).Grow(),
                    Kit.Row(14,
                        Kit.Text(out m_Count, Look.Figure),
                        Kit.Text(out m_Capacity, Look.Heading.In(Look.Dim)))).Fills(59, 0, 59)));
        m_List.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(FleetPlaceView)] = () => new FleetPlaceView(look) });
    }

    public void Show(Fleet fleet)
    {
        // Must be read before m_Fleet is replaced. After a switch to another fleet its vehicles
        // are unknown but not new, so nothing is celebrated.
        var isSame = m_Fleet == fleet;
        m_Fleet = fleet;
        (m_Count.Content, m_Capacity.Content) = ($"{fleet.Vehicles.Count}", $"/ {fleet.Capacity}");
        (m_Steps.Count, m_Steps.Done) = ((int)Math.Min(fleet.Capacity, int.MaxValue), fleet.Vehicles.Count);

        var hasNew = false;
        // Capacity 7 gives (7 + 1) / 2 = 4 columns and 8 places, the last closed. Capacity 2 would
        // give one column, so it is raised to 3, with 4 of 6 places closed.
        var places = 2 * (int)Math.Max(ColumnsSeen, (fleet.Capacity + 1) / 2);
        while (m_Places.Count < places) m_Places.Add(new FleetPlace(m_Places.Count));
        for (var i = 0; i < places; i++)
        {
            var vehicle = i < fleet.Vehicles.Count ? fleet.Vehicles[i] : null;
            m_Places[i].Vehicle = vehicle;
            m_Places[i].State = vehicle != null ? PlaceState.Taken : i < fleet.Capacity ? PlaceState.Free : PlaceState.Closed;
            // Assigns the mark to this place and gathers it in hasNew at once, so an old mark is
            // also cleared here.
            hasNew |= m_Places[i].IsNew = isSame && vehicle != null && !m_Known.Contains(vehicle);
        }
        // This and isChanged need the vehicles of the last call, so both come before m_Known is
        // overwritten.
        var isFirst = m_Known.Count == 0 && fleet.GetTotalIncome().IsZero;
        var isChanged = !isSame || !m_Known.SetEquals(fleet.Vehicles);
        m_Known = [.. fleet.Vehicles];
        // The places are altered in place, so a refresh is enough while the fleet and their number
        // stay the same.
        if (!isSame || m_List.TotalElementsCount != places) m_List.Initialize(m_Places.Take(places));
        else m_List.Refresh();
        // Only after a change, or each update would undo the player's own scrolling. With 9
        // vehicles and 16 places, 5 of 8 columns are taken, and the position is (5 - 3) / (8 - 3)
        // = 0.4.
        if (isChanged) ShowLastTaken((fleet.Vehicles.Count + 1) / 2, places / 2);
        if (hasNew) this.CallLater(() => Celebrate(isFirst), 0.2);
    }

    private void Celebrate(bool isFirst)
    {
        if (isFirst) Celebration.Large(Node);
        else Celebration.Middle(Node);
    }

    /// <summary>Scrolls the last column with a vehicle to the right edge, so that as many as can be are in sight.</summary>
    private void ShowLastTaken(int taken, int columns) =>
        m_List.Node.Get<ScrollView>()!.HorizontalPosition = Math.Clamp((float)(taken - ColumnsSeen) / Math.Max(1, columns - ColumnsSeen), 0, 1);
}

namespace App.Core.Businesses;

/// The vehicles of a fleet, with how far each has come.
public sealed class FleetParkWindow : WindowView
{
    private readonly Button m_Close;
    private readonly ScrollView m_SortStrip;
    private readonly Toggle m_AsBought;
    private readonly PooledScrollRectController m_List = new();
    private readonly Node m_Nothing;
    private List<VehicleEntry> m_Shown = [];

    public FleetParkWindow(FleetLook look)
    {
        var group = Node.Attach(new ToggleGroup());
        Kit.Page(Node.Named(look.Category + "ParkWindow"), look.Light, Kit.Text(Look.Title).Says(look.Table, look.Key("mine")), out m_Close,
            Kit.Strip(out m_SortStrip, Look.SmallestTap,
                Sort("fleet/as_bought", "", all => all).As(out var asBought),
                Sort("fleet/mileage", " ↓", all => all.OrderByDescending(vehicle => vehicle.Progress)),
                Sort("fleet/mileage", " ↑", all => all.OrderBy(vehicle => vehicle.Progress)),
                Sort("fleet/income", " ↓", all => all.OrderByDescending(vehicle => vehicle.Income)),
                Sort("fleet/income", " ↑", all => all.OrderBy(vehicle => vehicle.Income))).Named("Sorts"),
            m_List.Node.Named("Vehicles").Grow(),
            Kit.Nothing(AssetCatalog.Picture(look.Home), Kit.Paragraph(out _, Look.Heading.In(Look.Dim)).Says(look.Table, look.Key("none"))).As(out m_Nothing));
        m_AsBought = asBought.Get<Toggle>()!;
        m_List.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(VehicleRow)] = () => new VehicleRow(look.HasTypes) }, poolStartSize: 8);

        Node Sort(string key, string arrow, Func<IEnumerable<Vehicle>, IEnumerable<Vehicle>> order)
        {
            var sort = new SortToggle(Kit.Text(Look.Label).Says("car_rental", key, "{0}" + arrow));
            sort.Toggle.Group = group;
            sort.Toggle.OnChanged.Add(isOn => { if (isOn) ShowIn(order); });
            return sort.Node.Named(key + arrow);
        }
    }

    public Fleet? Fleet { get; private set; }

    public void Init() => m_Close.OnClick.Set(Close);

    /// Before it opens for a fleet: in the order of purchase, from the first.
    public void Prepare(Fleet fleet)
    {
        Fleet = fleet;
        m_SortStrip.HorizontalPosition = 0;
        m_AsBought.IsOn = true;
        ShowIn(all => all);
    }

    /// They drive on, and some reach their end.
    public void ShowVehicles()
    {
        if (m_Shown.Count != Fleet!.Vehicles.Count)
            foreach (var gone in m_Shown.Where(entry => !Fleet.Vehicles.Contains(entry.Vehicle)).ToArray())
            {
                m_Shown.Remove(gone);
                m_List.Remove(gone);
            }
        m_Nothing.SetActive(m_Shown.Count == 0);
        foreach (var view in m_List.GetActiveElements()) ((VehicleRow)view).ShowMileage();
    }

    private void ShowIn(Func<IEnumerable<Vehicle>, IEnumerable<Vehicle>> order)
    {
        m_Shown = [.. order(Fleet!.Vehicles).Select(vehicle => new VehicleEntry(vehicle))];
        m_List.Initialize(m_Shown);
    }
}

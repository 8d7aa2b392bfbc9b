using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// The vehicles of a fleet, with how far each has come.
public sealed class FleetParkWindow : WindowView
{
    private readonly Button m_Close;
    private readonly SortToggle[] m_Sorts;
    private readonly ToggleGroup m_Group;
    private readonly PooledScrollRectController m_List = new();
    private readonly Node m_Nothing;
    private List<VehicleEntry> m_Shown = [];
    private int m_Sort;

    public FleetParkWindow(FleetLook look)
    {
        m_Sorts = [Sort("fleet/as_bought", ""), Sort("fleet/mileage", " ↓"), Sort("fleet/mileage", " ↑"), Sort("fleet/income", " ↓"), Sort("fleet/income", " ↑")];
        Kit.Page(Node.Named(look.Category + "ParkWindow"), look.Light, Kit.Text(Look.Title).Says(look.Table, look.Key("mine")), out m_Close,
            Kit.Strip(out _, Look.SmallestTap, [.. m_Sorts.Select(sort => sort.Node)]).Named("Sorts"),
            m_List.Node.Named("Vehicles").Grow(),
            Kit.Column(30,
                Kit.Row(0, Align.Center, Kit.Picture(out _, AssetCatalog.Picture(look.Home), 720)),
                Kit.Text(Look.Heading.In(Look.Dim), align: TextAlign.Center).Says(look.Table, look.Key("none"))).Free().AtTop(900, 500).Named("Nothing").As(out m_Nothing));
        m_Group = Node.Attach(new ToggleGroup());
        m_List.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(VehicleRow)] = () => new VehicleRow(look.HasTypes) }, poolStartSize: 8);

        static SortToggle Sort(string key, string arrow) => new(Kit.Text(Look.Label).Says("car_rental", key, "{0}" + arrow));
    }

    public Fleet? Fleet { get; private set; }

    public void Init()
    {
        m_Close.OnClick.Set(Close);
        for (var i = 0; i < m_Sorts.Length; i++)
        {
            var sort = i;
            m_Sorts[i].Toggle.Group = m_Group;
            m_Sorts[i].Toggle.OnChanged.Add(isOn =>
            {
                if (!isOn || m_Sort == sort) return;
                m_Sort = sort;
                m_List.Initialize(m_Shown = Sorted);
            });
        }
    }

    /// Before it opens for a fleet: in the order of purchase, from the first.
    public void Prepare(Fleet fleet)
    {
        Fleet = fleet;
        m_Sort = 0;
        m_Sorts[0].Toggle.IsOn = true;
        m_List.Initialize(m_Shown = Sorted);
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

    private List<VehicleEntry> Sorted
    {
        get
        {
            var vehicles = Fleet!.Vehicles;
            IEnumerable<Vehicle> sorted = m_Sort switch
            {
                1 => vehicles.OrderByDescending(vehicle => vehicle.Progress),
                2 => vehicles.OrderBy(vehicle => vehicle.Progress),
                3 => vehicles.OrderByDescending(vehicle => vehicle.Income),
                4 => vehicles.OrderBy(vehicle => vehicle.Income),
                _ => vehicles,
            };
            return [.. sorted.Select(vehicle => new VehicleEntry(vehicle))];
        }
    }
}

public sealed class VehicleEntry(Vehicle vehicle) : PooledData(typeof(VehicleRow))
{
    public Vehicle Vehicle { get; } = vehicle;
}

/// One vehicle, what it earns, and how far it has driven.
public sealed class VehicleRow : PooledView
{
    private static readonly SoftCurrencyFormatter s_money = new(" ");
    private static readonly BigNumberFormatter s_number = new("\u00A0");

    private readonly Image m_Picture;
    private readonly Text m_Name, m_Type, m_Income, m_Mileage, m_TimeLeft;
    private readonly Slider m_Progress;

    public VehicleRow(bool hasType)
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 16).Named("Vehicle").High(290).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(22, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Picture, null, 246),
            Kit.Column(6,
                Kit.Row(16, Kit.Text(out m_Name, Look.Heading).Named("Name").Wide(0).Grow(), Kit.Text(out m_Income, Look.Value.In(Look.Green)).Named("Income")),
                Kit.Text(out m_Type, Look.Label.At(44)),
                Kit.Bar(out m_Progress, Look.GoldFill, 26),
                Kit.Row(16, Kit.Text(out m_Mileage, Look.Label.At(44)).Named("Mileage").Wide(0).Grow(), Kit.Icon(MaterialIconKind.TimerOutline, 46, Look.Dim), Kit.Text(out m_TimeLeft, Look.Label.At(44)))).Wide(0).Grow());
        m_Name.ReadsMarks = false;
        m_Type.Node.SetActive(hasType);
    }

    private Vehicle? Vehicle => (Data as VehicleEntry)?.Vehicle;

    public override void SetData(PooledData data)
    {
        base.SetData(data);
        var vehicle = Vehicle!;
        m_Picture.Sprite = vehicle.Model?.Picture is { } picture ? new StageSprite(picture, Look.Blue) : null;
        (m_Name.Content, m_Type.Content) = (vehicle.Name, LocalizeStub.Localize(vehicle.Type));
        m_Income.Content = s_money.FormatWithStrip(vehicle.Income);
        ShowMileage();
    }

    public void ShowMileage()
    {
        var vehicle = Vehicle!;
        m_Progress.Value = vehicle.Progress / Math.Max(1, vehicle.Durability);
        m_Mileage.Content = string.Format(TranslationManager.TranslateRaw("fleet/of", "car_rental"), s_number.Format((long)vehicle.Progress), s_number.Format(vehicle.Durability));
        m_TimeLeft.Content = TimeText.Of(vehicle.SecondsLeft);
    }
}

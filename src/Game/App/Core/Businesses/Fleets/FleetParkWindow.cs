/*
 * Lists a fleet's vehicles in a sortable list of pooled rows, or shows a notice with a buy button
 * when there are none. Init wires the buttons, Prepare resets the sorting and builds the list, and
 * Show then keeps it in step with the fleet. They meet in m_Shown, the entries now listed, which
 * Show compares with Business.Vehicles. Business must be set before Prepare or Show, as both read
 * it.
 */
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The vehicles of a fleet, with how far each has come.</summary>
public sealed class FleetParkWindow : FurtherWindow<Fleet>
{
    /// <summary>
    /// Also part of the list's bottom padding, so change both through this constant or the last row
    /// slips under the buy button.
    /// </summary>
    private const float Below = 90;

    private readonly Button m_Close, m_BuyFirst, m_BuyMore;
    /// <summary>
    /// Sorting happens only in ShowAll, so rows do not change places while their mileage grows.
    /// </summary>
    private readonly SortStrip<Vehicle> m_Sorts = new SortStrip<Vehicle>(FleetLook.Texts)
        .AsTheyCome("fleet/as_bought").By("fleet/mileage", vehicle => vehicle.Progress).By("fleet/income", vehicle => vehicle.Income);
    private readonly PooledScrollRectController m_List = new(padding: new Edges(0, 0, 0, Look.Gap + Look.MainButton + Below));
    private readonly Node m_Nothing;
    private List<VehicleEntry> m_Shown = [];

    public FleetParkWindow(FleetLook look)
    {
        Kit.Page(
            Node.Named(look.Category + "ParkWindow"),
            look.Light,
            Kit.Text(Look.Title).Says(look.Table, look.Key("mine")),
            out m_Close,
            m_Sorts.Node,
            m_List.Node.Named("Vehicles").Grow(),
            Kit.Nothing(AssetCatalog.Picture(look.Home),
                Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(look.Table, look.Key("none")),
                Buy(out m_BuyFirst)).As(out m_Nothing));
        m_List.Node.Get<ScrollView>()!.Content!.Add(Buy(out m_BuyMore).AtBottom(Look.MainButton, Below));
        m_List.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(VehicleRow)] = () => new VehicleRow(look.HasTypes) }, poolStartSize: 8);

        Node Buy(out Button button) => Kit.Button(out button, ButtonStyle.Buy, icon: MaterialIconKind.Plus).Named("Buy").Says(look.Table, look.Key("buy"));
    }

    public void Init(Action buy)
    {
        m_Close.OnClick.ReplaceAll(Close);
        m_BuyFirst.OnClick.ReplaceAll(buy);
        m_BuyMore.OnClick.ReplaceAll(buy);
        m_Sorts.OnChanged = ShowAll;
    }

    /// <summary>Begins in the order of purchase, from the first.</summary>
    public void Prepare()
    {
        m_Sorts.Reset();
        ShowAll();
    }

    /// <summary>The vehicles drive on, some reach their end, others were bought meanwhile.</summary>
    public override void Show()
    {
        // A newcomer needs a full rebuild to get its sorted place, and that drops the departed
        // too. With A, B, C shown and A, C, D owned, D triggers it although both counts are 3;
        // with only A, C owned, 3 differs from 2 and B alone is removed.
        if (Business.Vehicles.Except(m_Shown.Select(entry => entry.Vehicle)).Any()) ShowAll();
        else if (m_Shown.Count != Business.Vehicles.Count)
            foreach (var gone in m_Shown.Where(entry => !Business.Vehicles.Contains(entry.Vehicle)).ToArray())
            {
                // The loop runs over an array copy, because removing from m_Shown while
                // enumerating it would throw.
                m_Shown.Remove(gone);
                m_List.Remove(gone);
            }
        ShowPlaces();
        // Rows not in use are skipped; they get their mileage from SetData when an entry is put
        // into them.
        foreach (var view in m_List.GetActiveElements()) ((VehicleRow)view).ShowMileage();
    }

    public override void ShowTime() => Show();

    private void ShowAll()
    {
        m_Shown = [.. m_Sorts.Sort(Business.Vehicles).Select(vehicle => new VehicleEntry(vehicle))];
        m_List.Initialize(m_Shown);
        ShowPlaces();
    }

    /// <summary>An empty park has nothing to be sorted, a full one no room for another.</summary>
    private void ShowPlaces()
    {
        m_BuyMore.Node.Get<Panel>()!.IsResting = Business.FreePlaces == 0;
        // Judged by m_Shown, so callers must bring that up to date first.
        var isEmpty = m_Shown.Count == 0;
        m_Nothing.SetActive(isEmpty);
        m_Sorts.Node.SetActive(!isEmpty);
        m_List.Node.SetActive(!isEmpty);
    }
}

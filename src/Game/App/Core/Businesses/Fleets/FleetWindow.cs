/*
 * Builds the main window of a fleet business and leaves the actions to its subclasses through four
 * abstract methods. The constructor lays out places, income, buy button and a grid of doors, and
 * hands those methods to the buttons. Show passes the fleet to the places, adds upgrade cards that
 * are still lacking, and swaps the cards for the tile with the timer while an upgrade runs.
 */
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The window of the fleets of a kind: their places, then the ways to more vehicles and to more places.</summary>
public abstract class FleetWindow : BusinessWindow
{
    private const float SkipHeight = 140, TimerHeight = 170;

    private readonly FleetPlaces m_Places;
    /// <summary>
    /// m_Doors is the grid with the park door, the tile of the running upgrade and the upgrade
    /// cards; m_Upgrading is that tile.
    /// </summary>
    private readonly Node m_Doors, m_Upgrading;
    private readonly Image m_UpgradingPicture;
    private readonly List<FleetUpgradeCard> m_Upgrades = [];

    protected FleetWindow(FleetLook look) : base(look.Category + "Window", look.Category, look.Light)
    {
        Content.Holding(
            (m_Places = new FleetPlaces(look)).Node,
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Button(out var buy, ButtonStyle.Buy with { Height = 216 }, icon: MaterialIconKind.Plus).Named("Buy").Says(look.Table, look.Key("buy")),
            new Node("Doors").As(out m_Doors).Holding(
                Kit.Door(out var park, AssetCatalog.Picture(look.Home), Look.Teal, FleetUpgradeCard.Height,
                    Kit.Text(Look.Title).Says(look.Table, look.Key("mine")).Wide(0).Grow(),
                    Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Text)).Named("Park"),
                FleetUpgradeCard.Card(
                    Kit.Row(0).High(SkipHeight).As(out var shortcut),
                    FleetUpgradeCard.Stage(out m_UpgradingPicture),
                    (UpgradeTimer = new UpgradeTimerView(TimerHeight, out var skip, isNarrow: true) { IsTruncated = true }).Node).As(out m_Upgrading)));
        // The button that ends the work stands away from the price: a second tap must not spend a ticket.
        shortcut.Add(skip.High(SkipHeight).Wide(0).Grow());
        m_Doors.Attach(new Grid { Columns = 2, CellSize = new(FleetUpgradeCard.Width, FleetUpgradeCard.Height), Spacing = new(Look.Gap) });
        MarkWhenAvailable(buy.Node);
        // The abstract methods are only handed over here, not called, since the subclass's
        // constructor has not run yet.
        buy.OnClick.ReplaceAll(OpenBuyWindow);
        park.OnClick.ReplaceAll(OpenParkWindow);
        UpgradeTimer.Init(SkipUpgrade);
    }

    protected abstract void Upgrade(FleetUpgradeDto upgrade);
    protected abstract void SkipUpgrade();
    protected abstract void OpenBuyWindow();
    protected abstract void OpenParkWindow();

    public void Show(Fleet fleet)
    {
        m_Places.Show(fleet);
        // Card and upgrade belong together by index: with 2 cards and 3 upgrades, only the upgrade
        // at index 2 gets a new card. Cards are never removed or rebound, so this relies on the
        // upgrades keeping their order.
        while (m_Upgrades.Count < fleet.Upgrades.Count)
        {
            // Declared inside the loop so that each click handler keeps its own upgrade.
            var upgrade = fleet.Upgrades[m_Upgrades.Count];
            var card = new FleetUpgradeCard(upgrade);
            card.Button.OnClick.ReplaceAll(() => Upgrade(upgrade));
            m_Upgrades.Add(m_Doors.Add(card));
        }
        // Each card hides itself during an upgrade, and the tile below takes their place in the
        // grid.
        foreach (var card in m_Upgrades) card.Show(fleet);
        m_Upgrading.SetActive(fleet.IsUpgrading);
        // The running upgrade is known only by its count of places, so the first upgrade with that
        // count lends its picture.
        if (fleet.IsUpgrading)
            m_UpgradingPicture.Sprite = FleetUpgradeCard.Picture(fleet.Upgrades.FirstOrDefault(upgrade => upgrade.Count == fleet.Data.UpgradeCount));
    }
}

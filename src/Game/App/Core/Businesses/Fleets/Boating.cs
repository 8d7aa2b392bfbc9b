using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Ships that stay at sea for days. The great mergers want one of each type.</summary>
[BusinessKind(FeatureName)]
public sealed class Boating : Fleet
{
    public const string FeatureName = "Boating";

    private readonly Listeners m_ActiveBoatsChanged = new();

    public override string Category => FeatureName;
    public override SKColor GetColor() => new(84, 207, 185);
    public override GradientColor GetGradientColor() => new(new(70, 190, 154), new(57, 137, 205));
    protected override string UpgradesKey => "BoatUpgradesDto";
    protected override string PurchaseReason => "buy_boat";

    protected override FleetData MakeData(string companyType, string displayName) => new BoatingData(companyType, displayName);
    protected override IReadOnlyList<VehicleDto> LoadModels(ConfigLoader configuration) =>
        configuration.LoadConfig<BoatsDto>("BoatsDto", out var dto) ? dto.Boats : [];

    protected override void SendUpgrade(int size, long total) => Container.AnalyticsEventsBusiness.SendBoatingUpgrade(size, total);

    /// <summary>Number of ships that have not driven all their miles: `boating.CountActiveBoats(boat => boat.Type == "shipping/tip1")`.</summary>
    public int CountActiveBoats(Predicate<BoatData> predicate) => Vehicles.Cast<BoatData>().Count(boat => boat.IsActive && predicate(boat));
    public void AddActiveBoatsChangedListener(Action listener) => m_ActiveBoatsChanged.Add(listener);
    public void RemoveActiveBoatsChangedListener(Action listener) => m_ActiveBoatsChanged.Remove(listener);
    protected override void OnVehiclesChanged() => m_ActiveBoatsChanged.Raise();

    protected override void Listen()
    {
        OnMine<BoatingUpgradeClickSignal, BoatingUpgradeClickInfo>(info => StartUpgrade(info.Upgrade));
        OnMine<BoatingSkipUpgradeSignal, IBusiness>(TrySkipUpgrade);
        OnMine<BoatingOpenBuyWindowSignal, IBusiness>(OpenBuyWindow);
        OnMine<BoatingOpenParkWindowSignal, IBusiness>(OpenParkWindow);
        OnMine<BoatingBuySignal, BoatBuyInfo>(info => Buy(info.Boat, info.Count));
    }
}

public sealed class BoatingUpgradeClickSignal : ISignal<BoatingUpgradeClickInfo>;
public sealed class BoatingSkipUpgradeSignal : ISignal<IBusiness>;
public sealed class BoatingOpenBuyWindowSignal : ISignal<IBusiness>;
public sealed class BoatingOpenParkWindowSignal : ISignal<IBusiness>;
public sealed class BoatingBuySignal : ISignal<BoatBuyInfo>;

public sealed record BoatingUpgradeClickInfo(IBusiness Business, FleetUpgradeDto Upgrade) : IBusinessMessage;
public sealed record BoatBuyInfo(IBusiness Business, VehicleDto Boat, BigInteger Count) : IBusinessMessage;

public sealed class BoatingWindow() : FleetWindow(FleetLook.Ships)
{
    protected override void Upgrade(FleetUpgradeDto upgrade) =>
        EventManagerWithContextClean.Trigger<BoatingUpgradeClickSignal, BoatingUpgradeClickInfo>(new(Business!, upgrade));
    protected override void SkipUpgrade() => Raise<BoatingSkipUpgradeSignal, IBusiness>();
    protected override void OpenBuyWindow() => Raise<BoatingOpenBuyWindowSignal, IBusiness>();
    protected override void OpenParkWindow() => Raise<BoatingOpenParkWindowSignal, IBusiness>();
}

public sealed class BoatingBuyCarWindow() : FleetBuyWindow(FleetLook.Ships)
{
    protected override void Buy(VehicleDto model, BigInteger count) =>
        EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(Business, model, count));
}

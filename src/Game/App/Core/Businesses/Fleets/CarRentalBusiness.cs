using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Cars for rent: quick money for who comes back often.</summary>
[BusinessKind(FeatureName)]
public sealed class CarRentalBusiness : Fleet
{
    public const string FeatureName = "CarRental";

    public override string Category => FeatureName;
    protected override string PanelKey => "RentalCarPanel";
    public override SKColor GetColor() => new(180, 94, 255);
    public override GradientColor GetGradientColor() => new(new(178, 0, 255), new(115, 97, 255));
    protected override string UpgradesKey => "RentalUpgradesDto";
    protected override string PurchaseReason => "buy_car";

    protected override FleetData MakeData(string companyType, string displayName) => new CarRentalData(companyType, displayName);
    protected override IReadOnlyList<VehicleDto> LoadModels(ConfigLoader configuration) =>
        configuration.LoadConfig<RentalCarsDto>("RentalCarsDto", out var dto) ? dto.Cars : [];
    protected override void SendUpgrade(int size, long total) => Container.AnalyticsEventsBusiness.SendCarRentalUpgrade(size, total);

    protected override void Listen()
    {
        OnMine<CarRentalUpgradeClickSignal, CarRentalUpgradeClickInfo>(info => StartUpgrade(info.Upgrade));
        OnMine<CarRentalSkipUpgradeSignal, IBusiness>(TrySkipUpgrade);
        OnMine<CarRentalOpenBuyWindowSignal, IBusiness>(OpenBuyWindow);
        OnMine<CarRentalOpenParkWindowSignal, IBusiness>(OpenParkWindow);
        OnMine<RentalCarBuySignal, RentalCarBuyInfo>(info => Buy(info.Car, info.Count));
    }
}

public sealed class CarRentalUpgradeClickSignal : ISignal<CarRentalUpgradeClickInfo>;
public sealed class CarRentalSkipUpgradeSignal : ISignal<IBusiness>;
public sealed class CarRentalOpenBuyWindowSignal : ISignal<IBusiness>;
public sealed class CarRentalOpenParkWindowSignal : ISignal<IBusiness>;
public sealed class RentalCarBuySignal : ISignal<RentalCarBuyInfo>;
/// <summary>A way to the cars from elsewhere was opened; there is none yet.</summary>
public sealed class OnClickRentTSOpenSignal;

public sealed record CarRentalUpgradeClickInfo(IBusiness Business, FleetUpgradeDto Upgrade) : IBusinessMessage;
public sealed record RentalCarBuyInfo(IBusiness Business, VehicleDto Car, BigInteger Count) : IBusinessMessage;

public sealed class CarRentalWindow() : FleetWindow(FleetLook.Cars)
{
    protected override void Upgrade(FleetUpgradeDto upgrade) =>
        EventManagerWithContextClean.Trigger<CarRentalUpgradeClickSignal, CarRentalUpgradeClickInfo>(new(Business!, upgrade));
    protected override void SkipUpgrade() => Raise<CarRentalSkipUpgradeSignal, IBusiness>();
    protected override void OpenBuyWindow() => Raise<CarRentalOpenBuyWindowSignal, IBusiness>();
    protected override void OpenParkWindow() => Raise<CarRentalOpenParkWindowSignal, IBusiness>();
}

public sealed class CarRentalBuyCarWindow() : FleetBuyWindow(FleetLook.Cars)
{
    protected override void Buy(VehicleDto model, BigInteger count) =>
        EventManagerWithContextClean.Trigger<RentalCarBuySignal, RentalCarBuyInfo>(new(Business, model, count));
}

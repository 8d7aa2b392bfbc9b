using System.Numerics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Lets vehicles. Each earns while it lives, and needs a place; more places take money and time.</summary>
public abstract class Fleet : Business<FleetData, FleetWindow>
{
    private const int SecondsInHour = 3600;
    private static readonly SKColor[] s_lights = [Look.Blue, Look.Teal, Look.Violet, Look.Orange];

    public IReadOnlyList<VehicleDto> Models { get; private set; } = [];
    public IReadOnlyList<FleetUpgradeDto> Upgrades { get; private set; } = [];
    public IReadOnlyList<Vehicle> Vehicles => Data.Vehicles;
    public long Capacity => Data.Capacity;
    public long FreePlaces => Math.Max(0, Capacity - Vehicles.Count);

    protected override string WindowKey => Category + "Window";
    private string BuyWindowKey => Category + "BuyCarWindow";
    private string ParkWindowKey => Category + "ParkWindow";

    public override BigInteger GetCapitalization() => Data.Capitalization;
    public override float Progress => (float)Vehicles.Count / Math.Max(1, Capacity);
    public override string LevelText => LevelOf(Vehicles.Count, (int)Capacity);
    protected override BigInteger BaseIncome => Vehicles.Aggregate(BigInteger.Zero, (sum, vehicle) => sum + vehicle.Income);
    protected override long UpgradeSeconds => Data.UpgradeTime;
    protected override IncomeBoostDto BoostForAds => IncomeBoostDto.Doubled;
    protected override int AvailableCount => FreePlaces > 0 && Container.SoftCurrencyController.IsEnough(Models.Min(model => model.Price)) ? 1 : 0;

    protected abstract IReadOnlyList<VehicleDto> LoadModels(ConfigLoader configuration);
    protected abstract string UpgradesKey { get; }
    /// <summary>Name of a purchase in the statistics.</summary>
    protected abstract string PurchaseReason { get; }
    protected abstract void SendUpgrade(int size, long total);
    /// <summary>Hears that a vehicle came, or that some are gone.</summary>
    protected virtual void OnVehiclesChanged() { }

    /// <summary>What its first vehicle and its best one earn, and the price of the first.</summary>
    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration)
    {
        var models = LoadModels(configuration);
        return [.. FirstAndLast(models.Select(model => model.Income)), models.Select(model => model.Price).FirstOrDefault()];
    }

    protected override void Load()
    {
        Models = LoadModels(Container.ConfigLoader);
        if (Models.Count == 0) throw new InvalidDataException($"{Category} has nothing to let");
        for (var i = 0; i < Models.Count; i++) Models[i].Light = s_lights[i * s_lights.Length / Models.Count];
        if (Container.ConfigLoader.LoadConfig<FleetUpgradesDto>(UpgradesKey, out var upgrades)) Upgrades = upgrades.Upgrades;
        foreach (var vehicle in Vehicles) vehicle.Model = Models.FirstOrDefault(model => model.Name == vehicle.Name);
        if (Data.Capitalization.IsZero) Data.Capitalization = Type.Price;
    }

    // ---- what the player does. Two taps can come in one frame, so what the windows have tested is tested again.

    protected void Buy(VehicleDto model, BigInteger count)
    {
        if (count <= 0 || count > FreePlaces || !Container.SoftCurrencyController.Spend(model.Price * count)) return;
        var now = Now;
        for (var i = 0; i < count; i++)
        {
            Data.Add(model, now);
            OnVehiclesChanged();
        }
        Changed();
        Container.WindowsManager.Close(BuyWindowKey);
        ShowInterstitial(PurchaseReason);
    }

    protected void StartUpgrade(FleetUpgradeDto upgrade)
    {
        var price = upgrade.Price;
        if (IsUpgrading || !Container.SoftCurrencyController.Spend(price)) return;
        Data.Capitalization += price;
        (Data.UpgradeTime, Data.UpgradeCount) = (upgrade.Time, upgrade.Count);
        StartUpgrade();
    }

    protected override void CompleteUpgrade()
    {
        Data.Capacity += Data.UpgradeCount;
        SendUpgrade(Data.UpgradeCount, Data.Capacity);
    }

    protected void TrySkipUpgrade()
    {
        // Needs a video that is ready, even if the player would pay with a ticket.
        if (Container.AdsController.IsRewardReady) SkipUpgrade();
    }

    // ---- time

    protected override void OnSecond(long now)
    {
        if (Data.RemoveExpired(now))
        {
            OnVehiclesChanged();
            Changed();
        }
    }

    /// <summary>A vehicle earns until its own end. The time that a boost covers is counted back from now.</summary>
    public override BigInteger GetOfflineIncome(long now, long last)
    {
        var boosts = Data.Boosts!.OrderBy(boost => boost.EndDate).ToArray();
        return Vehicles.Aggregate(BigInteger.Zero, (sum, vehicle) => sum + EarnedBy(vehicle));

        BigInteger EarnedBy(Vehicle vehicle)
        {
            var (earned, left) = (BigInteger.Zero, now - last - Math.Max(0, now - vehicle.DestroyDate));
            for (var i = 0; i < boosts.Length && left > 0; i++)
            {
                var boosted = Math.Max(0, left - Math.Max(0, now - boosts[i].EndDate));
                earned += boosts[i..].Aggregate(vehicle.Income, (income, boost) => income + income * boost.Percent / 100) * boosted / SecondsInHour;
                left -= boosted;
            }
            return left > 0 ? earned + vehicle.Income * left / SecondsInHour : earned;
        }
    }

    // ---- windows

    protected override void Show(FleetWindow window) => window.Show(this);

    /// <summary>Closes the windows above the one in which places are bought.</summary>
    public void ShowPlaces()
    {
        Container.WindowsManager.Close(ParkWindowKey);
        Container.WindowsManager.Close(BuyWindowKey);
    }

    protected void OpenBuyWindow() => Open<FleetBuyWindow>(BuyWindowKey, window => window.Prepare(), window => window.Init(Models));
    protected void OpenParkWindow() =>
        Open<FleetParkWindow>(ParkWindowKey, window => window.Prepare(), window => window.Init(() => window.Business.OpenBuyWindow()));
}

using System.Numerics;
using App.Core.Income;
using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Lets vehicles. Each earns while it lives, and needs a place; more places take money and time.</summary>
public abstract class Fleet(FleetLook look) : Business<FleetData, FleetWindow>, IKnownIncomeBusiness
{
    private const int SecondsInHour = 3600, SecondsToTakeIt = 60;
    private static readonly SKColor[] s_lights = [Look.Blue, Look.Teal, Look.Violet, Look.Orange];

    private sealed record Proposal(VehicleDto Model, BigInteger Count, long Places, double Until);
    private Proposal? m_Proposal;
    /// <summary>By the last tap in the list, until the player leaves it.</summary>
    private (VehicleDto Model, BigInteger Count)? m_Bought;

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
    public override string LevelText => WithType(TranslationManager.Format(look.Key("count"), look.Table, Vehicles.Count, Capacity));
    protected override BigInteger BaseIncome => Vehicles.Aggregate(BigInteger.Zero, (sum, vehicle) => sum + vehicle.Income);
    protected override long UpgradeSeconds => Data.UpgradeTime;
    protected override int AvailableCount => FreePlaces > 0 && Container.SoftCurrencyController.IsEnough(NeedsPrice) ? 1 : 0;

    protected abstract IReadOnlyList<VehicleDto> LoadModels(ConfigLoader configuration);
    protected abstract string UpgradesKey { get; }
    /// <summary>For the statistics.</summary>
    protected abstract string PurchaseReason { get; }
    protected abstract void SendUpgrade(int size, long total);
    /// <summary>One came, or some are gone.</summary>
    protected virtual void OnVehiclesChanged() { }

    /// <summary>Of the best vehicle for half the price of the company, at least of the cheapest.</summary>
    public virtual BigInteger GetFirstIncome(string companyType, ConfigLoader configuration)
    {
        var price = configuration.LoadConfig<BusinessesDto>("BusinessesDto", out var dto)
            ? dto.Businesses.Find(type => type.Name == companyType)?.Price ?? 0
            : 0;
        var models = LoadModels(configuration).OrderBy(model => model.Price).ToArray();
        return (models.LastOrDefault(model => 2 * model.Price <= price) ?? models.FirstOrDefault())?.Income ?? 0;
    }

    public virtual string TellFirstIncome(BigInteger income) => TranslationManager.Format(look.Key("first"), look.Table, GainText.Of(income));

    protected override void Load()
    {
        Models = LoadModels(Container.ConfigLoader);
        if (Models.Count == 0) throw new InvalidDataException($"{Category} has nothing to let");
        for (var i = 0; i < Models.Count; i++) Models[i].Light = s_lights[i * s_lights.Length / Models.Count];
        if (Container.ConfigLoader.LoadConfig<FleetUpgradesDto>(UpgradesKey, out var upgrades)) Upgrades = upgrades.Upgrades;
        foreach (var vehicle in Vehicles) vehicle.Model = Models.FirstOrDefault(model => model.Name == vehicle.Name);
        if (Data.Capitalization.IsZero) Data.Capitalization = Type.Price;
    }

    // ---- what to buy next

    /// <summary>
    /// Of those that can be paid, the one that gains most on the free places until it is worn out.
    /// One that hardly earns its price comes last, however dear it is.
    /// </summary>
    public VehicleDto? BestModel => Models.Where(model => Container.SoftCurrencyController.IsEnough(model.Price))
        .MaxBy(model => (model.IsGoodDeal, GetSensibleCount(model) * (model.EarnsInAll - model.Price)));
    public BigInteger GetUsualCount(VehicleDto model) => BigInteger.Max(1, GetSensibleCount(model));
    /// <summary>So many fill the free places. A good deal may take half of the balance, anything else a quarter of it.</summary>
    private BigInteger GetSensibleCount(VehicleDto model) => BigInteger.Min(BigInteger.Max(1, FreePlaces),
        Container.SoftCurrencyController.Value / (model.Price * (model.IsGoodDeal ? 2 : 4)));
    /// <summary>For the free places: the best, or the first one to save for. What can be paid stays for a while: no price grows under a finger.</summary>
    private (VehicleDto Model, BigInteger Count)? Next
    {
        get
        {
            if (!Container.BusinessesController.IsListSeen) m_Bought = null;
            if (FreePlaces == 0) return null;
            var (now, last) = (Runtime.Current.RealSinceStart, m_Proposal);
            if (last == null || last.Places != FreePlaces || now > last.Until || !Container.SoftCurrencyController.IsEnough(last.Count * last.Model.Price))
            {
                var (model, count) = Choose();
                m_Proposal = last = new(model, count, FreePlaces, now + SecondsToTakeIt);
            }
            return (last.Model, last.Count);
        }
    }

    /// <summary>Whoever has just bought in the list expects the same again, for no more than that.</summary>
    private (VehicleDto Model, BigInteger Count) Choose()
    {
        if (m_Bought is var (bought, most) && Container.SoftCurrencyController.IsEnough(bought.Price))
            return (bought, BigInteger.Min(most, GetUsualCount(bought)));
        var model = BestModel ?? Models.MinBy(model => model.Price)!;
        return (model, GetUsualCount(model));
    }

    /// <summary>More of the best.</summary>
    public override UpgradeOffer? Upgrade => Next is var (model, count)
        ? new(count * model.Price, () => TellIncome(model, count), count * model.Gain) { WearsOut = true }
        : null;
    public override QuickStep? QuickStep => Raid == null && Next is var (model, count) ? StepToBuy(model, count) : BoostStep;

    /// <summary>Among the small prices of a list nobody expects one that takes most of the money.</summary>
    private QuickStep StepToBuy(VehicleDto model, BigInteger count)
    {
        var price = count * model.Price;
        return new(MaterialIconKind.Plus, price, TellGain(model, count),
            () => Container.BusinessesController.AskToBuy($"{count} × {model.Name}", price, BuyThem))
        {
            Picture = model.Picture,
            CanPay = Container.SoftCurrencyController.IsEnough(price),
        };

        void BuyThem()
        {
            m_Bought = (model, count);
            Buy(model, count);
            if (SeenPlace is { } place) Celebration.Middle(place);
        }
    }

    // ---- what the player does. Two taps can come in one frame, so what the windows have tested is tested again.

    /// <summary>A dearer one than was proposed, for most of the money: the player reads it first.</summary>
    public void BuyByHand(VehicleDto model, BigInteger count, Action buy)
    {
        if (model.Price > BestModel?.Price) Container.BusinessesController.AskToBuy(model.Name, count * model.Price, buy);
        else buy();
    }

    protected void Buy(VehicleDto model, BigInteger count)
    {
        if (count <= 0 || count > FreePlaces || !Container.SoftCurrencyController.Spend(model.Price * count)) return;
        var now = Now;
        for (var i = 0; i < count; i++)
        {
            Data.Add(model, now);
            OnVehiclesChanged();
        }
        OnIncomeChanged();
        UpdateAlert();
        Container.WindowsManager.Close(BuyWindowKey);
        ShowInterstitial(PurchaseReason);
    }

    protected void StartUpgrade(FleetUpgradeDto upgrade)
    {
        var price = upgrade.GetPrice(Capacity);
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
        // Also for who has tickets.
        if (Container.AdsController.IsRewardReady) SkipUpgrade();
    }

    // ---- time

    protected override void OnSecond(long now)
    {
        var count = Vehicles.Count;
        if (Data.RemoveExpired(now))
        {
            Container.EventManager.TriggerEvent<VehiclesWornOutSignal, int>(count - Vehicles.Count);
            OnVehiclesChanged();
            OnIncomeChanged();
            UpdateAlert();
        }
        ShownWindow?.ShowLives();
        if (FindOpen<FleetBuyWindow>(BuyWindowKey) is { } shop && shop.Fleet == this) shop.ShowPlaces();
        if (FindOpen<FleetParkWindow>(ParkWindowKey) is { } park && park.Fleet == this) park.ShowVehicles();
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

    // ---- what a vehicle brings

    /// <summary>What is paid now for an hour that earns so much.</summary>
    public BigInteger Boosted(BigInteger income) => Boosts.GetIncome(income, Now);
    /// <summary>"+ $ 64 800 / h, lasts 5 h", or "×3 · + $ 194 400 / h": a button has no room for both.</summary>
    public string TellGain(VehicleDto model, BigInteger count)
    {
        var gain = GainText.Of(Boosted(count * model.Income));
        return count > 1
            ? $"×{count} · {gain}"
            : TranslationManager.Format("fleet/while_it_lasts", FleetLook.Texts, gain, TimeText.Brief(model.Lifetime));
    }

    public string TellIncome(VehicleDto model, BigInteger count) =>
        TranslationManager.Format("fleet/earns", FleetLook.Texts, Money.FormatWithStrip(Boosted(count * model.Income)), TimeText.Brief(model.Lifetime));

    /// <summary>Where and when there will be room again: "Wren leaves its spot in 3 min".</summary>
    public string TellNextPlace()
    {
        var next = Vehicles.MinBy(vehicle => vehicle.DestroyDate);
        return UpgradeSecondsLeft is { } left && !(next?.SecondsLeft < left)
            ? TranslationManager.Format("fleet/new_place", FleetLook.Texts, TimeText.Of(left))
            : next == null ? "" : TranslationManager.Format("fleet/leaves", FleetLook.Texts, next.Name, TimeText.Of(next.SecondsLeft));
    }

    // ---- windows

    public override string? Needs => Vehicles.Count == 0 ? TranslationManager.TranslateRaw(look.Key("buy"), look.Table) : null;
    public override BigInteger NeedsPrice => Models.Min(model => model.Price);

    /// <summary>The first ones arrive before the player's eyes.</summary>
    public override void OpenNeeds()
    {
        if (Needs == null)
        {
            base.OpenNeeds();
            return;
        }
        OpenWindow();
        OpenBuyWindow();
    }

    protected override void Show(FleetWindow window) => window.Show(this);

    /// <summary>Back to where more of them can be built.</summary>
    public void ShowPlaces()
    {
        Container.WindowsManager.Close(ParkWindowKey);
        Container.WindowsManager.Close(BuyWindowKey);
    }

    protected void OpenBuyWindow()
    {
        var window = Shared<FleetBuyWindow>(BuyWindowKey, window => window.Init(Models));
        window.Prepare(this);
        window.Open(window.ShowPlaces);
    }

    protected void OpenParkWindow()
    {
        var window = Shared<FleetParkWindow>(ParkWindowKey, window => window.Init(() => window.Fleet!.OpenBuyWindow()));
        window.Prepare(this);
        window.Open(window.ShowVehicles);
    }
}

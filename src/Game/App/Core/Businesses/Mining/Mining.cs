using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Earns by itself. An upgrade costs time alone, but wants enough diamonds and gold in stock; it uses up none of them.</summary>
[BusinessKind(FeatureName)]
public sealed class Mining : Business<MiningData, MiningView>
{
    public const string FeatureName = "Mining", Texts = "business_mining_localization";
    public const string Diamonds = "Diamonds", Gold = "Gold";
    private const string ConfigKey = "MiningConfig";

    public override string Category => FeatureName;
    protected override string PanelKey => "MiningBusinessPanel";
    public override SKColor GetColor() => new(100, 162, 255);
    public override GradientColor GetGradientColor() => new(new(39, 156, 246), new(71, 90, 214));

    public MiningDto Dto { get; private set; } = new();
    public BigInteger NextLevelIncome => GetIncome() * Dto.Factor / 1000;
    public BigInteger DiamondsCondition => Dto[Diamonds].ConditionAt(Data.Level);
    public BigInteger GoldCondition => Dto[Gold].ConditionAt(Data.Level);
    /// <summary>Customers beside the first one, who comes with the mine.</summary>
    public int CustomersWon => Data.Level - 1;
    public int CustomersToWin => Dto.Customers.Length - 1;
    public bool IsTopLevel => Data.Level >= Dto.Customers.Length;
    public bool CanUpgrade => !IsUpgrading && !IsTopLevel && Data.Diamonds >= DiamondsCondition && Data.Gold >= GoldCondition;

    public override BigInteger GetCapitalization() => Data.Capitalization;
    public override float Progress => (float)CustomersWon / CustomersToWin;
    public override string LevelText => LevelOf(CustomersWon, CustomersToWin);
    protected override BigInteger BaseIncome => Dto.IncomeAt(Data.Level);
    protected override BigInteger BaseIncomeAfterUpgrade => Dto.IncomeAt(Data.Level + 1);
    protected override long UpgradeSeconds => Data.Level < 2 ? 240 : 480 * Data.Level - 240;
    protected override BigInteger? NextUpgradePrice => CanUpgrade ? 0 : null;
    protected override int AvailableCount => CanUpgrade ? 1 : 0;

    protected override MiningData MakeData(string companyType, string displayName) => new(companyType, displayName);

    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) =>
        configuration.LoadConfig<MiningDto>(ConfigKey, out var dto) ? [dto.IncomeAt(1), dto.IncomeAt(dto.Customers.Length)] : [];

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<MiningDto>(ConfigKey, out var dto) || dto.Customers.Length < 2)
            throw new InvalidDataException("a mine wants at least two customers");
        Dto = dto;
        Data.Level = Math.Clamp(Data.Level, 1, Dto.Customers.Length);
        // An upgrade that is over counts for all the time away.
        CheckUpgradeStatus(Now);
        if (Data.IsNewData) SetDefaultData();
    }

    private void SetDefaultData() =>
        (Data.Diamonds, Data.Gold, Data.Capitalization, Data.IsNewData) = (Dto[Diamonds].StartMining * 100, Dto[Gold].StartMining * 100, Type.Price, false);

    protected override void Listen()
    {
        OnMine<StartMiningUpgradeSignal, Mining>(() => { if (CanUpgrade) StartUpgrade(); });
        OnMine<SkipMiningUpgradeSignal, Mining>(SkipUpgrade);
        OnMine<OpenMiningResourcesWindowSignal, Mining>(OpenResourcesWindow);
        OnMine<BuyMiningResourcesSignal, BuyMiningResourcesConfig>(BuyResources);
    }

    /// <summary>Pays all the time away at today's level.</summary>
    public override BigInteger GetOfflineIncome(long now, long last) => Boosts.GetOfflineIncome(BaseIncome, last, now);

    protected override bool CheckUpgradeComplete(long upgradeEnd, long now) => now > upgradeEnd;

    protected override void CompleteUpgrade()
    {
        Data.Level++;
        if (Data.Level % 10 == 0 || IsTopLevel) Container.AnalyticsEventsBusiness.SendMiningUpgrade(Data.Level);
    }

    protected override void Show(MiningView window) => window.Show(this);

    private void OpenResourcesWindow() => Open<MiningResourcesView>("MiningResourcesView", window => window.Prepare(), window => window.Init(Dto));

    private void BuyResources(BuyMiningResourcesConfig order)
    {
        if (order.TotalPrice <= 0 || !Container.SoftCurrencyController.Spend(order.TotalPrice)) return;
        Data.Diamonds += order.DiamondsTotalCount;
        Data.Gold += order.GoldTotalCount;
        Data.Capitalization += order.TotalPrice;
        Changed();
        Container.WindowsManager.Close("MiningResourcesView");
        ShowInterstitial("buy_resources");
    }
}

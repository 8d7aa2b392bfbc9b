using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Earns by itself. An upgrade takes time, and enough diamonds and gold in stock; what lacks is dug up for it.</summary>
[BusinessKind(FeatureName)]
public sealed class Mining : Business<MiningData, MiningView>
{
    public const string FeatureName = "Mining", Texts = "business_mining_localization";
    public const string Diamonds = "Diamonds", Gold = "Gold";

    public override string Category => FeatureName;
    protected override string PanelKey => "MiningBusinessPanel";
    public override SKColor GetColor() => new(100, 162, 255);
    public override GradientColor GetGradientColor() => new(new(39, 156, 246), new(71, 90, 214));

    public MiningDto Dto { get; private set; } = new();
    public BigInteger NextLevelIncome => GetIncome() * Dto.Factor / 1000;
    public BigInteger DiamondsCondition => Dto[Diamonds].ConditionAt(Data.Level);
    public BigInteger GoldCondition => Dto[Gold].ConditionAt(Data.Level);
    /// <summary>What the next customer wants and is not in stock, and how many packs of it that is.</summary>
    public (string Resource, BigInteger Packs)? Lack =>
        IsTopLevel ? null : MissingDiamonds > 0 ? (Diamonds, MissingDiamonds) : MissingGold > 0 ? (Gold, MissingGold) : null;
    public bool IsTopLevel => Data.Level >= Dto.Customers.Length;
    public bool CanUpgrade => !IsUpgrading && !IsTopLevel && Data.Diamonds >= DiamondsCondition && Data.Gold >= GoldCondition;

    public override BigInteger GetCapitalization() => Data.Capitalization;
    public override float Progress => (Data.Level - 1f) / (Dto.Customers.Length - 1);
    public override string LevelText => LevelOf(Data.Level, Dto.Customers.Length);
    protected override BigInteger BaseIncome => Dto.IncomeAt(Data.Level);
    protected override BigInteger BaseIncomeAfterUpgrade => Dto.IncomeAt(Data.Level + 1);
    protected override long UpgradeSeconds => Data.Level < 2 ? 240 : 480 * Data.Level - 240;
    protected override int AvailableCount => NextUpgrade is { } next && Container.SoftCurrencyController.IsEnough(next.Price) ? 1 : 0;

    /// <summary>It costs what must be bought for it, and nothing any more while it runs.</summary>
    protected override UpgradeOffer? Upgrade =>
        IsTopLevel || IsUpgrading ? null : OfferFor(MissingDiamonds * Dto[Diamonds].Price + MissingGold * Dto[Gold].Price);

    private BigInteger MissingDiamonds => PacksOf(Diamonds, DiamondsCondition - Data.Diamonds);
    private BigInteger MissingGold => PacksOf(Gold, GoldCondition - Data.Gold);
    private BigInteger PacksOf(string resource, BigInteger missing) =>
        missing <= 0 ? 0 : (missing + Dto[resource].Mining * 100 - 1) / Math.Max(1, Dto[resource].Mining * 100);

    protected override MiningData MakeData(string companyType, string displayName) => new(companyType, displayName);

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<MiningDto>("MiningConfig", out var dto) || dto.Customers.Length < 2)
            throw new InvalidDataException("a mine wants at least two customers");
        Dto = dto;
        Data.Level = Math.Clamp(Data.Level, 1, Dto.Customers.Length);
        if (!Data.IsNewData) return;
        (Data.Diamonds, Data.Gold, Data.Capitalization, Data.IsNewData) = (Dto[Diamonds].StartMining * 100, Dto[Gold].StartMining * 100, Type.Price, false);
    }

    protected override void Listen()
    {
        OnMine<StartMiningUpgradeSignal, Mining>(BuyUpgrade);
        OnMine<SkipMiningUpgradeSignal, Mining>(SkipUpgrade);
        OnMine<OpenMiningResourcesWindowSignal, Mining>(OpenResources);
        OnMine<BuyMiningResourcesSignal, BuyMiningResourcesConfig>(BuyResources);
    }

    /// <summary>With what the next customer wants and is not in stock.</summary>
    protected override void BuyUpgrade()
    {
        if (NextUpgrade is not { } next) return;
        BuyResources(new(this, next.Price, MissingDiamonds * Dto[Diamonds].Mining * 100, MissingGold * Dto[Gold].Mining * 100));
        if (CanUpgrade) StartUpgrade();
    }

    protected override void CompleteUpgrade()
    {
        Data.Level++;
        if (Data.Level % 10 == 0 || IsTopLevel) Container.AnalyticsEventsBusiness.SendMiningUpgrade(Data.Level);
    }

    protected override void Show(MiningView window) => window.Show(this);

    private void OpenResources()
    {
        var window = Shared<MiningResourcesView>("MiningResourcesView", view => view.Init(Dto));
        window.Prepare(this);
        window.Open(window.UpdateInterface);
    }

    private void BuyResources(BuyMiningResourcesConfig order)
    {
        if (order.TotalPrice <= 0 || !Container.SoftCurrencyController.Spend(order.TotalPrice)) return;
        Data.Diamonds += order.DiamondsTotalCount;
        Data.Gold += order.GoldTotalCount;
        Data.Capitalization += order.TotalPrice;
        Refresh();
        UpdateAlert();
        Container.WindowsManager.Close("MiningResourcesView");
        ShowInterstitial("buy_resources");
    }
}

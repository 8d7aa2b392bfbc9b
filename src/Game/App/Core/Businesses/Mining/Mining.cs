using System.Globalization;
using System.Numerics;
using App.Core.UI.Utility;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Businesses.Mining;

/// [Mining]
public sealed class StartMiningUpgradeSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Mining.Mining>;
public sealed class SkipMiningUpgradeSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Mining.Mining>;
public sealed class OpenMiningResourcesWindowSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Mining.Mining>;
/// [BuyMiningResourcesConfig]
public sealed class BuyMiningResourcesSignal : TemplateEvents.ISignal<global::App.Core.Businesses.Mining.BuyMiningResourcesConfig>;

public sealed record BuyMiningResourcesConfig(IBusiness Business, BigInteger TotalPrice, BigInteger DiamondsTotalCount, BigInteger GoldTotalCount);

/// Earns by itself. An upgrade takes time but no money; it wants enough diamonds and gold in stock.
public sealed class Mining : Business<MiningData, MiningView>
{
    public const string FeatureName = "Mining";
    public const string Diamonds = "Diamonds", Gold = "Gold";

    public override string Category => FeatureName;
    protected override string PanelKey => "MiningBusinessPanel";
    protected override string WindowKey => "MiningView";
    protected override string AdPlace => AnalyticsInfo.MiningPlace;
    protected override string TextTable => "business_mining_localization";
    public override SKColor GetColor() => new(100, 162, 255);
    public override GradientColor GetGradientColor() => new(new(39, 156, 246), new(71, 90, 214));

    public MiningDto Dto { get; private set; } = new();
    public BigInteger NextLevelIncome => Income * Dto.Factor / 1000;
    public BigInteger DiamondsCondition => Dto[Diamonds].ConditionAt(Data.Level);
    public BigInteger GoldCondition => Dto[Gold].ConditionAt(Data.Level);
    public bool IsTopLevel => Data.Level >= Dto.Customers.Length;
    public override bool CanUpgrade => !Data.IsUpgrading && !IsTopLevel && Data.Diamonds >= DiamondsCondition && Data.Gold >= GoldCondition;
    public override BigInteger GetCapitalization() => Data.Capitalization;
    public override float Progress => (Data.Level - 1f) / (Dto.Customers.Length - 1);
    public override string LevelText => string.Format(LocalizeStub.Localize("current_max_format"), Data.Level - 1, Dto.Customers.Length - 1);
    protected override BigInteger BaseIncome => Dto.IncomeAt(Data.Level);
    protected override long UpgradeSeconds => Data.Level < 2 ? 240 : 480 * Data.Level - 240;

    protected override MiningData MakeData(string companyType, string displayName) => new(companyType, displayName);

    protected override void Load()
    {
        if (Container.ConfigLoader.LoadConfig<MiningDto>("MiningConfig", out var dto)) Dto = dto;
        Data.Level = Math.Clamp(Data.Level, 1, Math.Max(1, Dto.Customers.Length));
        if (Data.IsNewData) Data.Fill(Dto[Diamonds].StartMining * 100, Dto[Gold].StartMining * 100, Type?.Price ?? 0);
    }

    protected override void Listen()
    {
        On<StartMiningUpgradeSignal, Mining>(mine => { if (mine == this && CanUpgrade) StartUpgrade(); });
        On<SkipMiningUpgradeSignal, Mining>(mine => { if (mine == this) SkipUpgrade(); });
        On<OpenMiningResourcesWindowSignal, Mining>(mine => { if (mine == this) OpenResources(); });
        On<BuyMiningResourcesSignal, BuyMiningResourcesConfig>(BuyResources);
    }

    protected override void RaiseLevel()
    {
        Data.Level++;
        if (Data.Level % 10 == 0 || IsTopLevel) Container.AnalyticsEventsBusiness.SendMiningUpgrade(Data.Level);
    }

    protected override void Show(MiningView window) => window.Show(this);

    private void OpenResources()
    {
        Container.WindowCreator.GetShared<MiningResourcesView>("MiningResourcesView", Container.PopupCanvas.GetTransform(), view => view.Init(Container.EventManager, Dto)).UpdateInterface(this);
        Container.WindowsManager.Open("MiningResourcesView");
    }

    private void BuyResources(BuyMiningResourcesConfig order)
    {
        if (order.Business != this || !Container.SoftCurrencyController.Spend(order.TotalPrice)) return;
        Data.Diamonds += order.DiamondsTotalCount;
        Data.Gold += order.GoldTotalCount;
        Data.Capitalization += order.TotalPrice;
        Refresh();
        UpdateAlert();
        Container.WindowsManager.Close("MiningResourcesView");
        Container.InterstitialController.ShowInterstitial(_ => Container.AnalyticsEventsCommon.SendAdView(AnalyticsInfo.Interstitial, AdPlace, "buy_resources"));
    }
}

/// "1 234,5": kept in hundredths.
public static class MiningResourcesFormatter
{
    public static string Format(BigInteger value)
    {
        var whole = (value / 100).ToString("N0", CultureInfo.InvariantCulture).Replace(',', ' ');
        var rest = (int)BigInteger.Abs(value % 100);
        return rest == 0 ? whole : $"{whole},{rest.ToString("00", CultureInfo.InvariantCulture).TrimEnd('0')}";
    }
}

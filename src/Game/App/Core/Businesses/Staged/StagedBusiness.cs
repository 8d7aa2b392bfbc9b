using System.Numerics;
using App.Core.UI.Utility;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>A business that was merged from others. It goes through stages of days; each can be sped up once.</summary>
[BusinessKind(VentureInvestorConstants.Name), BusinessKind(MarketplaceConstants.Name), BusinessKind(MarsColonizationConstants.Name)]
public sealed class StagedBusiness(string category) : Business<StagedBusinessData, StagedBusinessView>
{
    private const int BoostTimeMultiplier = 4;

    public override string Category => category;
    protected override string WindowKey => category + "Window";
    public override SKColor GetColor() => MergeBusinessUtility.GetColor(category);
    public override GradientColor GetGradientColor() => MergeBusinessUtility.GetGradientColor(category);

    public StagedBusinessDto Dto { get; private set; } = new();
    public int Stage => Data.CurrentStage;
    public bool IsLastStage => Stage >= Dto.Upgrades.Length - 1;
    public StageDto Current => Dto.Upgrades[Stage];

    /// <summary>A running upgrade is paid already.</summary>
    public override BigInteger GetCapitalization() => Dto.Upgrades[Next(IsUpgrading)].Capitalization;
    public override float Progress => (Stage + 1f) / Dto.Upgrades.Length;
    public override string LevelText => LevelOf(Stage + 1, Dto.Upgrades.Length);
    protected override BigInteger BaseIncome => Current.Profit;
    protected override BigInteger BaseIncomeAfterUpgrade => Dto.Upgrades[Next(true)].Profit;
    protected override long UpgradeSeconds => Current.UpgradeTime;
    protected override BigInteger? NextUpgradePrice => IsLastStage ? null : Current.UpgradePrice;

    private int Next(bool isMoving) => Math.Min(Stage + (isMoving ? 1 : 0), Dto.Upgrades.Length - 1);

    /// <summary>The number of stages in a row that the balance would pay for.</summary>
    protected override int AvailableCount
    {
        get
        {
            var (count, price) = (0, BigInteger.Zero);
            if (IsUpgrading) return 0;
            while (Stage + count < Dto.Upgrades.Length - 1 && Container.SoftCurrencyController.IsEnough(price += Dto.Upgrades[Stage + count].UpgradePrice))
                count++;
            return count;
        }
    }

    protected override BusinessBoostController MakeBoosts(List<IBusinessBoost> saved) => new(saved, "Business already contains boost [{0}]");

    protected override StagedBusinessData MakeData(string companyType, string displayName) => new(category, companyType, displayName);

    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) =>
        configuration.LoadConfig<StagedBusinessDto>(type.Name, out var dto) ? FirstAndLast(dto.Upgrades.Select(stage => stage.Profit)) : [];

    protected override void Load()
    {
        if (!Container.ConfigLoader.LoadConfig<StagedBusinessDto>(Data.GetCompanyType(), out var dto) || dto.Upgrades.Length == 0)
            throw new InvalidDataException($"{Data.GetCompanyType()} has no stages");
        Dto = dto;
        if (Stage < 0 || Stage >= dto.Upgrades.Length)
        {
            Log.Error(null, $"Stage out of bounds: {Stage}");
            Data.CurrentStage = Math.Clamp(Stage, 0, dto.Upgrades.Length - 1);
        }
        if (IsLastStage) Data.IsUpgrading = false;
    }

    protected override void Listen()
    {
        OnMine<StartUpgradeStagedBusinessSignal, StagedBusiness>(BuyUpgrade);
        OnMine<BoostUpgradeStagedBusinessSignal, StagedBusiness>(SpeedUp);
    }

    private void SpeedUp()
    {
        var end = Data.UpgradeEndDate;
        Container.Shortcut.Take(AdPlace, AnalyticsInfo.BoostTime, new(Picture, GetDisplayName()),
            () => IsUpgrading && !Data.UpgradeBoosted && Data.UpgradeEndDate == end && Now < end,
            () => BoostUpgrade(Now + (end - Now) / BoostTimeMultiplier));
    }

    private void BoostUpgrade(long end)
    {
        StopUpgradeNotification();
        (Data.UpgradeEndDate, Data.UpgradeBoosted) = (end, true);
        ScheduleUpgradeNotifications();
        Changed();
    }

    protected override void CompleteUpgrade()
    {
        if (IsLastStage) return;
        Data.CurrentStage++;
        Data.UpgradeBoosted = false;
        Container.AnalyticsEventsBusiness.SendStagedBusinessUpgrade(category, Stage + 1);
    }

    protected override void Show(StagedBusinessView window) => window.Show(this);
}

public sealed class StartUpgradeStagedBusinessSignal : ISignal<StagedBusiness>;
public sealed class BoostUpgradeStagedBusinessSignal : ISignal<StagedBusiness>;

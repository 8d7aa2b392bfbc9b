using System.Numerics;
using App.Core.Investments.Stocks;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Restaurant, workshop and ships become a marketplace.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150)]
public sealed class MergeMarketplaceController : MergeBusinessController
{
    private const string LargeCateringKey = "big_catering", SmallTextileKey = "small_textile";

    public override string Category => MarketplaceConstants.Name;
    protected override string CompanyType => "marketplace";
    protected override string WindowKey => "MergeMarketplaceBusinessesWindow";

    protected override BigInteger Load(List<MergeCondition> conditions)
    {
        if (!ConfigLoader.LoadConfig<MergeMarketplaceDto>("MergeMarketplaceConfig", out var dto))
            throw new InvalidDataException("the marketplace cannot be merged");
        conditions.AddRange([
            Levelled<Catering>("merge/restaurant", LargeCateringKey, dto.CateringStage),
            Ships(dto.Ships),
            Levelled<Textile>("merge/workshop", SmallTextileKey, dto.SmallTextileStage)
        ]);
        return dto.Price;
    }

    protected override void Listen()
    {
        Hear<StartMergeMarketplaceSignal, StartCreateMarketplaceBusinessSignal>();
        HearChoice<OpenChooseMarketplaceCateringViewSignal>(Conditions[0]);
        HearChoice<OpenChooseMarketplaceBoatingViewSignal>(Conditions[1]);
        HearChoice<OpenChooseMarketplaceTextileViewSignal>(Conditions[2]);
    }
}

/// <summary>Cloth, ships and jewels for a new world.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150)]
public sealed class MergeMarsColonizationController : MergeBusinessController
{
    private const string LargeTextileKey = "textile";

    public override string Category => MarsColonizationConstants.Name;
    protected override string CompanyType => "mars_colonization";
    protected override string WindowKey => "MergeMarsColonizationBusinessesWindow";

    protected override BigInteger Load(List<MergeCondition> conditions)
    {
        if (!ConfigLoader.LoadConfig<MergeMarsColonizationDto>("MergeMarsColonizationConfig", out var dto))
            throw new InvalidDataException("Mars cannot be reached");
        conditions.AddRange([Levelled<Textile>("merge/factory", LargeTextileKey, dto.ProductionStage), Ships(dto.Ships), new MergeCondition
        {
            Title = "merge/jewelry",
            Picture = () => Houses.Of(Businesses.GetBusinessDto("jewelry_house")?.Sprite, 0.5f),
            Candidates = () => [.. Businesses.GetBusinesses<Jewelry>(_ => true).OrderByDescending(house => house.GetTotalIncome())],
            Measure = business => [MergeSliderConfig.OfMoney(business?.GetTotalIncome() ?? 0, dto.JewelryTotalIncome)],
        }]);
        return dto.Price;
    }

    protected override void Listen()
    {
        Hear<StartMergeMarsColonizationSignal, StartCreateMarsColonizationBusinessSignal>();
        HearChoice<OpenChooseMarsTextileViewSignal>(Conditions[0]);
        HearChoice<OpenChooseMarsBoatingViewSignal>(Conditions[1]);
        HearChoice<OpenChooseMarsJewelryViewSignal>(Conditions[2]);
    }
}

/// <summary>A bank that buys the future. Its owner must have shares, and keeps them.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150)]
public sealed class MergeVentureInvestorController : MergeBusinessController
{
    [Inject] private StocksController m_StocksController = null!;

    public override string Category => VentureInvestorConstants.Name;
    protected override string CompanyType => "venture_investor";
    protected override string WindowKey => "MergeVentureBusinessesWindow";

    protected override BigInteger Load(List<MergeCondition> conditions)
    {
        if (!ConfigLoader.LoadConfig<MergeVentureInvestorDto>("MergeVentureInvestorJson", out var dto))
            throw new InvalidDataException("the venture investor cannot be merged");
        conditions.AddRange([new MergeCondition
        {
            Title = "merge/bank",
            Picture = () => Houses.Of(Businesses.GetBusinessDto("city_bank")?.Sprite, 0.5f),
            Candidates = () => [.. Businesses.GetBusinesses<Bank>(_ => true).OrderByDescending(bank => bank.VaultValue)],
            Measure = business => [MergeSliderConfig.OfMoney(((Bank?)business)?.VaultValue ?? 0, dto.BankStorage)],
        }, new MergeCondition
        {
            Title = "merge/shares",
            Picture = () => AssetCatalog.Picture("coins"),
            Measure = _ => [MergeSliderConfig.OfMoney(m_StocksController.GetAllStocksPrice(), dto.StocksPrice)],
        }]);
        return dto.Price;
    }

    protected override void Listen()
    {
        Hear<StartMergeVentureInvestorSignal, StartCreateVentureBusinessSignal>();
        HearChoice<OpenChooseVentureBankViewSignal>(Conditions[0]);
    }
}

/// <summary>Ships that a merger wants, by their types.</summary>
public abstract class MergeShipsDto
{
    [JsonProperty("boating_type1_condition")] private int Type1 { get; set; }
    [JsonProperty("boating_type2_condition")] private int Type2 { get; set; }
    [JsonProperty("boating_type3_condition")] private int Type3 { get; set; }
    [JsonProperty("boating_type4_condition")] private int Type4 { get; set; }
    [JsonProperty("boating_type5_condition")] private int Type5 { get; set; }
    /// <summary>The price in whole dollars, the same as among the businesses.</summary>
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    public int[] Ships => [Type1, Type2, Type3, Type4, Type5];
}

/// <summary>Levels count from 1.</summary>
public sealed class MergeMarketplaceDto : MergeShipsDto
{
    [JsonProperty("catering_stage_condition")] public long CateringStage { get; private set; }
    [JsonProperty("small_textile_stage_condition")] public int SmallTextileStage { get; private set; }
}

public sealed class MergeMarsColonizationDto : MergeShipsDto
{
    [JsonProperty("production_stage_condition")] public int ProductionStage { get; private set; }
    [JsonProperty("jewelry_total_income_condition"), JsonConverter(typeof(DollarsConverter))] public BigInteger JewelryTotalIncome { get; private set; }
}

public sealed class MergeVentureInvestorDto
{
    [JsonProperty("bank_storage_condition"), JsonConverter(typeof(DollarsConverter))] public BigInteger BankStorage { get; private set; }
    [JsonProperty("stocks_price_condition"), JsonConverter(typeof(DollarsConverter))] public BigInteger StocksPrice { get; private set; }
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
}

using App.Core.Businesses;

namespace Common.Analytics;

/// <summary>The words of the event "ad_view": what was shown, where, and why.</summary>
public static class AnalyticsInfo
{
    public const string Interstitial = "inter";
    public const string Reward = "reward";

    public const string ClickerPlace = "click";
    public const string AutoClickerPlace = "autoclicker";
    public const string BankPlace = "bank";
    public const string RaidPlace = "raid";
    public const string CarRentalPlace = "vehicle_rental";
    public const string BoatingPlace = "cargo";
    public const string CateringPlace = "catering";
    public const string JewelryPlace = "jewelry";
    public const string VentureInvestorPlace = "holding";
    public const string MiningPlace = "mining";
    public const string InvestmentsPlace = "investments";
    public const string CollectionPlace = "collection";
    public const string StockPlace = "stock";
    public const string CryptoPlace = "crypto";
    public const string CinemaPlace = "cinema";
    public const string BasketballPlace = "basketball";
    public const string AllBusinessesPlace = "business_boost_head";
    public const string TextilePlace = "factory";

    public const string BlockAutoClicker = "block_autoclicker";
    public const string AdsAutoClicker = "ads_autoclicker";
    public const string ClickerBoost = "ads_boost";
    public const string InstantIncome = "instant_income";
    public const string SkipTime = "skip_time";
    public const string BoostTime = "acceleration_time";
    public const string BuyBoat = "buy_boat";
    public const string BuyCar = "buy_car";
    public const string SellBusiness = "sell_business";
    public const string BuyBusiness = "buy_business";
    public const string BuyResources = "buy_resources";
    public const string SellEstate = "sell_estate";
    public const string BuyEstate = "buy_estate";
    public const string UpgradeEstate = "upgrade_estate";
    public const string BuyItem = "buy_item";
    public const string SellItem = "sell_item";
    public const string BuyStock = "buy_stock";
    public const string BuyCrypto = "buy_crypto";
    public const string SellStock = "sell_stock";
    public const string SellCrypto = "sell_crypto";
    public const string BusinessBoost = "business_boost";
    public const string SkipMatch = "skip_match";
    public const string SkipTransfer = "skip_transfer";
    public const string RaidDiscount = "discount";

    /// <summary>The place of a business's shortcuts.</summary>
    public static string GetPlace(string businessCategory) => businessCategory switch
    {
        "Catering" => CateringPlace,
        "CarRental" => CarRentalPlace,
        "Mining" => MiningPlace,
        VentureInvestorConstants.Name => VentureInvestorPlace,
        "Bank" => BankPlace,
        "Boating" => BoatingPlace,
        "Jewelry" => JewelryPlace,
        "Textile" => TextilePlace,
        _ => businessCategory.ToLowerInvariant(),
    };
}

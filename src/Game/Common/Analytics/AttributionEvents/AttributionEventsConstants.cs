namespace Common.Analytics.AttributionEvents;

public static class AttributionEventsConstants
{
    public const string TargetFortune = "target_fortune";
    public const string TargetEstatesBuyValue = "target_estates_buy_value";
    public const string TargetClickerLevel = "target_clicker_level";
    public const string TargetSharesSellIncome = "target_shares_sell_income";
    public const string BankFirstTimePurchase = "bank_first_time_purchase";
}

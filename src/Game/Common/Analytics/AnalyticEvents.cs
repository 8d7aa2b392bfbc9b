/*
 * Turns reports from game features into events for several analytics services. The usual path is
 * Event, which refreshes the player's properties and returns a node that is filled with Where and
 * sent by Submit. Revenue, purchases and milestones also speak to single services, each with its
 * own conditions. Profile and raid figures come from sources that their features hand in; until
 * then those properties are left out.
 */
using System.Numerics;
using App.Core.Businesses;
using App.Core.Profile;
using App.Core.Raid;
using Common.Analytics.AttributionEvents;
using Common.Platform;
using Common.PlayerCommon;
using Common.Purchaser;

namespace Common.Analytics;

/// <summary>Sends what features report. Nearly every event refreshes what is known of the player first.</summary>
[Controller]
public sealed class AnalyticEvents : IAnalyticsEventsCommon, IAnalyticsEventsClicker, IAnalyticsEventsBusiness, IAnalyticsEventsProfile,
    IAnalyticsEventsRateUs, IAnalyticsEventsQuests, IAnalyticsEventsRaid, IAnalyticsEventsAttribution
{
    [Inject] private IDataManager m_DataManager = null!;
    private IProfileInfoSource? m_ProfileInfoSource;
    private IRaidInfoSource? m_RaidInfoSource;

    /// <summary>
    /// Read again at each use, so no service is held from before the platform was set up.
    /// </summary>
    private static PlatformServices Services => PlatformServices.Current;

    // ---- common

    public void SendReportRevenue(string adFormat, string adPlacement, string adUnitIdentifier,
        string countryCode, string networkName, double revenue, string currency)
    {
        // Attribution is told at once; the two events below wait for the dependency check.
        Services.Attribution.SendAdRevenue("ad_mediation", revenue, currency);
        var analytics = Services.AppAnalytics;
        // Filled before the check, so the callback sends the figures of this very ad.
        var parameters = new Dictionary<string, object>
        {
            ["ad_platform"] = "ad_mediation",
            ["ad_source"] = networkName,
            ["ad_unit_name"] = adUnitIdentifier,
            ["ad_format"] = adFormat,
            ["value"] = revenue,
            ["currency"] = currency,
        };
        analytics.CheckDependencies(_ =>
        {
            analytics.SendEvent("ad_impression", parameters);
            // The same revenue under a second name; adding up both events would count it twice.
            analytics.SendEvent("Report_revenue", parameters);
        });
    }

    public void SendAdsVeiwed() { }
    public void UpdatePlayerProps(IReadOnlyDictionary<string, object> properties) { }
    /// <summary>
    /// Goes to AnalyticMaster directly, so the player's properties are not refreshed for it.
    /// </summary>
    public void SendEventFirstLaunch(DateTime time) => AnalyticMaster.Event("first_launch").Submit();
    public void SendAdView(string type, string place, string reason) =>
        Event("ad_view").Where("type", type).Where("ad_place", place).Where("ad_reason", reason).Submit();
    /// <summary>
    /// The name of the enum value is sent in lower case, Video as "video", by rules that do not
    /// depend on the device's language. The amount goes as text, because a BigInteger may exceed
    /// the number types.
    /// </summary>
    public void SendSkipItSpend(Enum type, BigInteger amount) =>
        Event("ticket_use").Where("type", $"{type}".ToLowerInvariant()).Where("amount", $"{amount}").Submit();
    public void SendGetReferralReward() => Event("referral_reward").Submit();
    public void SendGdpr(bool status) => Event("gdpr_request").Where("status", status).Submit();

    public void SendInAppPurchase(IStoreProduct product, InappInfo inappInfo)
    {
        // Sent for gifts too, before the price is looked at. The total is the saved counter as it
        // stands at this moment.
        Event("in_app_purchase")
            .Where("product_id", product.Id)
            .Where("total_iap", $"{GetCounters().InApp}")
            .Where("payment_amount", $"{inappInfo.CostInUSD}")
            .Submit();
        // What was given away is no revenue.
        if (product.Price == 0) return;

        // From here on only paid products are reported. The services get the cost in USD, except
        // attribution, which gets the store's price and currency.
        Services.ProductAnalytics.SendRevenue(product.Id, 1, inappInfo.CostInUSD, product.Receipt);
        Services.AppAnalytics.SendEvent("purchase", new Dictionary<string, object>
        {
            ["value"] = inappInfo.CostInUSD,
            ["currency"] = "USD",
            ["item_id"] = inappInfo.ProductId,
        });

        // Each step from here depends on the one before: without a token the method ends, and
        // social analytics is not told either.
        if (!Services.Keys.AttributionTokens.TryGetValue("Purchase", out var token) || token == "") return;
        Services.Attribution.SendPurchase(token, product.Id, product.Price, product.CurrencyCode);

        if (!Services.SocialAnalytics.IsInitialized)
        {
            Log.Info(this, "social analytics is not initialized");
            return;
        }
        Services.SocialAnalytics.SendPurchase(inappInfo.CostInUSD, "USD", new Dictionary<string, object>
        {
            ["product_id"] = product.Id,
            ["payment_amount"] = inappInfo.CostInUSD,
            ["payment_currency"] = "USD",
        });
        Log.Info(this, $"purchase reported: {product.Id}, {inappInfo.CostInUSD} USD");
    }

    // ---- clicker and businesses

    public void SendClickUpgrade(int lvl) => Event("click_upgrade").Where("lvl", lvl).Submit();
    public void SendBusinessBuy(string type, string size) => Event("business_buy").Where("type", type).Where("size", size).Submit();
    /// <summary>
    /// Leaves the size out altogether instead of sending an empty one.
    /// </summary>
    public void SendBusinessBuy(string type) => Event("business_buy").Where("type", type).Submit();
    public void SendMergeBuy(string type, string size) => Event("merge_buy").Where("type", type).Where("size", size).Submit();
    /// <summary>
    /// The event ids of these three differ from the method names: boating reports as cargo, car
    /// rental as vehicle rental and IT as cinema. Search the reports by id.
    /// </summary>
    public void SendBoatingUpgrade(int size, long total) => SendFleetUpgrade("cargo_upgrade", size, total);
    public void SendCarRentalUpgrade(int size, long total) => SendFleetUpgrade("vehicle_rental_upgrade", size, total);
    public void SendItUpgrade(int size, long total) => SendFleetUpgrade("cinema_upgrade", size, total);
    public void SendBankUpgrade(int level) => Event("bank_upgrade").Where("lvl", level).Submit();
    public void SendMiningUpgrade(int level) => Event("mining_upgrade").Where("lvl", level).Submit();
    public void SendCateringUpgrade(int level, string size) => Event("catering_upgrade").Where("lvl", level).Where("size", size).Submit();
    /// <summary>
    /// Reported as a factory, not as textile.
    /// </summary>
    public void SendTextileUpgrade(int level, string size) => Event("factory_upgrade").Where("lvl", level).Where("size", size).Submit();
    /// <summary>
    /// The event id depends on the category, so MergeBusinessUtility decides under which name an
    /// upgrade appears.
    /// </summary>
    public void SendStagedBusinessUpgrade(string category, int level) =>
        Event(MergeBusinessUtility.GetUpgradeEventId(category)).Where("lvl", level).Submit();

    private void SendFleetUpgrade(string id, int size, long total) => Event(id).Where("size", size).Where("total", total).Submit();

    // ---- profile, rating, quests, raids

    public void SetProfileInfoSource(IProfileInfoSource source) => m_ProfileInfoSource = source;
    public void SendRateUsOpen() => Event("rate_us_open").Submit();
    public void SendRateUsClose(int rating) => Event("rate_us_close").Where("rate", rating).Submit();
    /// <summary>
    /// The id says "first_quest", but nothing here checks that it is the first; the caller must
    /// call it only then.
    /// </summary>
    public void SendCompleteQuest(string type) => Event("first_quest").Where("type", type).Submit();
    public void SendGetReward() => Event("take_ticket_free").Submit();
    public void SetRaidInfoSource(IRaidInfoSource source) => m_RaidInfoSource = source;
    public void SendPlayerAttack(bool insurance, string reward) => Event("player_attack").Where("insurance", insurance).Where("reward", reward).Submit();
    public void SendBotAttack(bool insurance, string targetEntity, string fine, string loss) =>
        Event("bot_attack").Where("insurance", insurance).Where("target_entity", targetEntity).Where("cost_fine", fine).Where("clicker_loss", loss).Submit();

    // ---- milestones

    public void SendTargetFortune() => SendMilestone(AttributionEventsConstants.TargetFortune);
    public void SendTargetClickerLevel() => SendMilestone(AttributionEventsConstants.TargetClickerLevel);
    public void SendTargetEstatesBuy() => SendMilestone(AttributionEventsConstants.TargetEstatesBuyValue);
    public void SendTargetSharesSellIncome() => SendMilestone(AttributionEventsConstants.TargetSharesSellIncome);
    public void SendBankFirstTimePurchase() => SendMilestone(AttributionEventsConstants.BankFirstTimePurchase);

    /// <summary>
    /// The name is only a key to the token, and the token is the event's id. The event goes to the
    /// attribution network alone, without refreshing the player; a milestone with no token in the
    /// keys is dropped silently.
    /// </summary>
    private static void SendMilestone(string name)
    {
        if (Services.Keys.AttributionTokens.TryGetValue(name, out var token))
            AnalyticMaster.Event(token).SetNetwork(AnalyticType.Attribution).Submit();
    }

    // ---- the player

    internal AnalyticMaster.EventNode Event(string id)
    {
        // Refreshed before the node is made, so the event goes out with the player's present
        // figures. Nothing is sent until the caller ends the chain with Submit.
        AnalyticMaster.UpdatePlayerProps(GetPlayerProps());
        return AnalyticMaster.Event(id);
    }

    private Dictionary<string, object> GetPlayerProps()
    {
        var properties = new Dictionary<string, object>();
        // Skips the block both when no source was handed in and when the source has no profile
        // yet; the keys are then absent, not zero.
        if (m_ProfileInfoSource?.GetProfileInfo() is { } profile)
        {
            // Sums of money are sent as formatted text, counts as numbers.
            properties["balance"] = Money.Format(profile.Balance);
            properties["business"] = Money.Format(profile.CurrentBusinessIncome);
            properties["vehicle"] = profile.VehicleCount;
            properties["collectible_items"] = profile.CollectiblesCount;
            properties["collections"] = Money.Format(profile.CollectionsValue);
            properties["companies_bought_out"] = profile.CompaniesBoughtOutCount;
            properties["crypto"] = Money.Format(profile.CryptoValue);
            properties["earned_in_clicker"] = Money.Format(profile.ClickerEarnings);
            properties["earned_on_crypto_trading"] = Money.Format(profile.CryptoEarnings);
            properties["earned_on_dividends"] = Money.Format(profile.DividendsEarnings);
            properties["earned_on_rent"] = Money.Format(profile.RealEstateEarnings);
            properties["earned_on_trading"] = Money.Format(profile.TradingEarnings);
            properties["estate"] = Money.Format(profile.RealEstateValue);
            properties["number_of_businesses"] = profile.BusinessesCount;
            properties["purchased_estate"] = profile.RealEstateCount;
            properties["stocks"] = Money.Format(profile.StocksValue);
            properties["transport"] = Money.Format(profile.TransportValue);
            properties["friends"] = profile.FriendsCount;
        }
        if (m_RaidInfoSource != null)
        {
            properties["raid_loss"] = m_RaidInfoSource.Loss;
            properties["raid_received"] = m_RaidInfoSource.Received;
            properties["insurance_count"] = m_RaidInfoSource.InsuranceCount;
        }
        // Reports know both names with the blank at their end.
        var (adViews, inApp) = GetCounters();
        // Added even without profile or raid sources; both counters are 0 when there is no saved
        // record.
        properties["ad_views_counter "] = adViews;
        properties["in_app_counter "] = inApp;
        return properties;
    }

    /// <summary>The counters from the saved record, which exists before their own controller has started.</summary>
    private (int AdViews, int InApp) GetCounters() =>
        m_DataManager.GetData(nameof(PlayerCommonData)).Object is PlayerCommonData data ? (data.ADViewsCounter, data.InAppCounter) : (0, 0);
}

using Common.Platform;
using Common.PlayerCommon;
using Common.Purchaser;

namespace Common.Analytics;

/// <summary>Reports that earlier versions sent. The game sends others in their place, with more in them.</summary>
public static class OlderEvents
{
    public static void SendMergeBuy(this AnalyticEvents events, string type) => events.Event("merge_buy").Where("type", type).Submit();

    public static void SendSkipItUsed(this AnalyticEvents events, Enum type, int countRemaining) =>
        events.Event("ticket_use").Where("type", $"{type}".ToLowerInvariant()).Where("amount", $"{countRemaining}").Submit();

    /// <summary>Counts the purchase itself.</summary>
    public static void SendEventInapp(this AnalyticEvents events, PlayerCommonController player, IStoreProduct product, InappInfo inappInfo,
        string reason, string eventMarker)
    {
        player.IncreaseInappCounter();
        events.Event("in_app_purchase").Where("product_id", product.Id).Where("reason", reason).Where("event_marker", eventMarker).Submit();
        var services = PlatformServices.Current;
        services.ProductAnalytics.SendRevenue(product.Id, 1, inappInfo.CostInUSD, product.Receipt);
        if (!services.SocialAnalytics.IsInitialized) return;
        services.SocialAnalytics.SendPurchase(inappInfo.CostInUSD, "USD", new Dictionary<string, object>
        {
            ["product_id"] = product.Id,
            ["reason"] = reason,
            ["event_marker"] = eventMarker,
        });
    }
}

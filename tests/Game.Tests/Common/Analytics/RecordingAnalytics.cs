using Common.Platform;

namespace Game.Tests;

/// <summary>Writes down what would have left the computer.</summary>
internal sealed class RecordingAnalytics : IProductAnalytics, IAttribution
{
    public List<string> Heard { get; } = [];
    public string? LinkOfANewPlayer { get; init; }

    void IProductAnalytics.Start(string key, string? userId) => Heard.Add("start");
    void IProductAnalytics.SetUserId(string userId) { }
    void IProductAnalytics.SetUserProperties(IReadOnlyDictionary<string, object> properties) { }
    void IProductAnalytics.SendEvent(string id, IReadOnlyDictionary<string, object> parameters) =>
        Heard.Add(string.Join(" ", parameters.Select(one => $"{one.Key}={one.Value}").Prepend(id)));
    void IProductAnalytics.SendRevenue(string productId, int quantity, float price, string receipt) => Heard.Add($"revenue {productId} {price}");

    void IAttribution.Start(string token, AttributionEnvironment environment, Action<string> onDeferredDeeplink)
    {
        Heard.Add($"attribution {environment}");
        if (LinkOfANewPlayer != null) onDeferredDeeplink(LinkOfANewPlayer);
    }

    void IAttribution.ProcessDeeplink(string link) => Heard.Add($"link {link}");
    void IAttribution.SendEvent(string token) => Heard.Add($"milestone {token}");
    void IAttribution.SendPurchase(string token, string productId, decimal price, string currency) => Heard.Add($"purchase {token}");
    void IAttribution.SendAdRevenue(string source, double revenue, string currency) => Heard.Add($"ad {revenue} {currency}");
}

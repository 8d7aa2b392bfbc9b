namespace Common.Platform;

/// <summary>Nothing is counted and nothing leaves the computer.</summary>
public sealed class SilentAnalytics : IProductAnalytics, IAppAnalytics, IAttribution, ISocialAnalytics
{
    public bool IsInitialized => false;

    void IProductAnalytics.Start(string key, string? userId) { }
    void IProductAnalytics.SetUserId(string userId) { }
    void IProductAnalytics.SetUserProperties(IReadOnlyDictionary<string, object> properties) { }
    void IProductAnalytics.SendEvent(string id, IReadOnlyDictionary<string, object> parameters) { }
    void IProductAnalytics.SendRevenue(string productId, int quantity, float price, string receipt) { }

    void IAppAnalytics.CheckDependencies(Action<string> onDone) => onDone("available");
    void IAppAnalytics.SetConsent(bool isGranted) { }
    void IAppAnalytics.SendEvent(string name, IReadOnlyDictionary<string, object> parameters) { }

    void IAttribution.Start(string token, AttributionEnvironment environment, Action<string> onDeferredDeeplink) { }
    void IAttribution.ProcessDeeplink(string link) { }
    void IAttribution.SendEvent(string token) { }
    void IAttribution.SendPurchase(string token, string productId, decimal price, string currency) { }
    void IAttribution.SendAdRevenue(string source, double revenue, string currency) { }

    void ISocialAnalytics.SendPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters) { }
}

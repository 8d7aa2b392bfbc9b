namespace Common.Platform;

/// Counts what players do. Drops everything while it was not started.
public interface IProductAnalytics
{
    void Start(string key, string? userId);
    void SetUserId(string userId);
    void SetUserProperties(IReadOnlyDictionary<string, object> properties);
    void SendEvent(string id, IReadOnlyDictionary<string, object> parameters);
    void SendRevenue(string productId, int quantity, float price, string receipt);
}

/// Counts ads and purchases for the app as a whole.
public interface IAppAnalytics
{
    /// Answers on any thread, with "available" or what is wrong.
    void CheckDependencies(Action<string> onDone);
    void SetConsent(bool isGranted);
    void SendEvent(string name, IReadOnlyDictionary<string, object> parameters);
}

public enum AttributionEnvironment { Sandbox = 0, Production = 1 }

/// Tells which advertisement brought a player.
public interface IAttribution
{
    void Start(string token, AttributionEnvironment environment, Action<string> onDeferredDeeplink);
    /// A link through which the player came.
    void ProcessDeeplink(string link);
    void SendEvent(string token);
    void SendPurchase(string token, string productId, decimal price, string currency);
    void SendAdRevenue(string source, double revenue, string currency);
}

/// Hears of purchases only.
public interface ISocialAnalytics
{
    bool IsInitialized { get; }
    void SendPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters);
}

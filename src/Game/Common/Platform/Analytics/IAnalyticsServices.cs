namespace Common.Platform;

/// <summary>Counts what players do. Drops everything while it was not started.</summary>
public interface IProductAnalytics
{
    void Start(string key, string? userId);
    void SetUserId(string userId);
    void SetUserProperties(IReadOnlyDictionary<string, object> properties);
    void SendEvent(string id, IReadOnlyDictionary<string, object> parameters);
    void SendRevenue(string productId, int quantity, float price, string receipt);
}

/// <summary>Counts ads and purchases for the app as a whole.</summary>
public interface IAppAnalytics
{
    /// <summary>Answers on any thread, with "available" or what is wrong.</summary>
    void CheckDependencies(Action<string> onDone);
    void SetConsent(bool isGranted);
    void SendEvent(string name, IReadOnlyDictionary<string, object> parameters);
}

public enum AttributionEnvironment { Sandbox = 0, Production = 1 }

/// <summary>Tells which advertisement brought a player.</summary>
public interface IAttribution
{
    void Start(string token, AttributionEnvironment environment, Action<string> onDeferredDeeplink);
    /// <summary>A link through which the player came.</summary>
    void ProcessDeeplink(string link);
    void SendEvent(string token);
    void SendPurchase(string token, string productId, decimal price, string currency);
    void SendAdRevenue(string source, double revenue, string currency);
}

/// <summary>Hears of purchases only.</summary>
public interface ISocialAnalytics
{
    bool IsInitialized { get; }
    void SendPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters);
}

namespace Common.Platform;

public enum ProductType { Consumable = 0, NonConsumable = 1, Subscription = 2 }

/// <summary>A product that the game wants to sell.</summary>
public readonly record struct ProductDefinition(string Id, ProductType Type);

/// <summary>A store. It reports on the main thread, and never from inside a call to it.</summary>
public interface IStoreService
{
    void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener);
}

public interface IStoreListener
{
    /// <summary>The reason of a purchase that failed where the store itself has said why.</summary>
    const string AlreadyTold = "AlreadyTold";

    void OnInitialized(IStoreController controller, IStoreExtensions extensions);
    void OnInitializeFailed(string reason, string? message = null);
    void OnPurchaseFailed(IStoreProduct product, string reason);
    /// <summary>
    /// True: the game has delivered, and the store closes the transaction. False: it stays open until `Confirm`, and is reported again at the next start.
    /// </summary>
    bool ProcessPurchase(IStoreProduct product);
}

public interface IStoreController
{
    IStoreProduct? Find(string id);
    void StartPurchase(IStoreProduct product);
    /// <summary>The game has delivered after all.</summary>
    void Confirm(IStoreProduct product);
}

public interface IStoreExtensions
{
    /// <summary>Stores that give back what was bought only when asked.</summary>
    bool CanRestore { get; }
    void RestoreTransactions(Action<bool> onDone);
}

public interface IStoreProduct
{
    string Id { get; }
    bool IsAvailable { get; }
    /// <summary>Time until it can be had again.</summary>
    long SecondsToWait => 0;
    bool HasReceipt { get; }
    string Receipt { get; }
    string PriceText { get; }
    string CurrencyCode { get; }
    decimal Price { get; }
}

public sealed record SubscriptionInfo(string ProductId, string Receipt);

/*
 * Stands in for the store and leaves each outcome to the test: StartPurchase only notes the id,
 * and nothing is delivered until Sell or Refuse is called. Both need Initialize to have run with a
 * listener and the product to be known.
 */
using Common.Platform;

namespace Game.Tests;

/// <summary>A store that reports what and when the test says.</summary>
internal sealed class FakeStore : IStoreService, IStoreController, IStoreExtensions
{
    private readonly Dictionary<string, Product> m_products = [];

    public IStoreListener? Listener { get; private set; }
    public List<string> Asked { get; } = [];
    /// <summary>Paid for, and not yet delivered.</summary>
    public HashSet<string> Open { get; } = [];
    public bool CanRestore => true;
    /// <summary>True for a store that never answers.</summary>
    public bool IsSilent { get; init; }
    /// <summary>Paid for when the game was closed too early.</summary>
    public string? LeftOver { get; init; }

    public void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener)
    {
        // Returns before the listener is told anything, so the game goes on waiting.
        if (IsSilent) return;
        Listener = listener;
        // Products are filled in before OnInitialized, since the listener may look them up at
        // once. The leftover is sold only after it.
        foreach (var product in products) m_products[product.Id] = new Product(product.Id);
        listener.OnInitialized(this, this);
        if (LeftOver != null) Sell(LeftOver);
    }

    public IStoreProduct? Find(string id) => m_products.GetValueOrDefault(id);
    public Product this[string id] => m_products[id];
    public void StartPurchase(IStoreProduct product) => Asked.Add(product.Id);
    public void Confirm(IStoreProduct product) => Open.Remove(product.Id);
    public void RestoreTransactions(Action<bool> onDone) => onDone(true);

    public void Sell(string id)
    {
        // False means that the listener will confirm later; until Confirm the product stays in
        // Open.
        if (!Listener!.ProcessPurchase(m_products[id])) Open.Add(id);
    }

    public void Refuse(string id) => Listener!.OnPurchaseFailed(m_products[id], "declined");

    internal sealed class Product(string id) : IStoreProduct
    {
        public string Id => id;
        public bool IsAvailable { get; set; } = true;
        public bool HasReceipt { get; set; }
        public string Receipt => "";
        public string PriceText { get; set; } = "";
        public string CurrencyCode { get; set; } = "USD";
        public decimal Price { get; set; } = 4.99m;
    }
}

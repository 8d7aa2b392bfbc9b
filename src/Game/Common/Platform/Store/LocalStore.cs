using System.Collections;
using System.Globalization;

namespace Common.Platform;

/// <summary>
/// A store without a till: it charges nothing and delivers at once. A pack that is used up can be had once a day.
/// Receipts lie beside the saved game, so that what was taken once comes back after a new start.
/// </summary>
public sealed class LocalStore : IStoreService, IStoreController, IStoreExtensions
{
    private readonly Dictionary<string, Product> m_Products = [];
    private IStoreListener m_Listener = null!;

    public bool CanRestore => PlatformHelper.RunningPlatform is "OSXPlayer" or "IPhonePlayer";

    public void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener)
    {
        m_Listener = listener;
        foreach (var product in products) m_Products[product.Id] = new Product(product);
        InNextFrame(() => listener.OnInitialized(this, this));
    }

    public IStoreProduct? Find(string id) => m_Products.GetValueOrDefault(id);

    public void StartPurchase(IStoreProduct asked)
    {
        var product = m_Products[asked.Id];
        if (!product.IsTakenToday)
        {
            InNextFrame(() => Deliver(product));
            return;
        }
        var dialog = ServiceCanvas.Current.Add(new ServiceDialog(AssetCatalog.Picture("gift"), Look.Violet));
        (dialog.Title, dialog.Description) = (T("store/taken"), T("store/tomorrow"));
        dialog.SetDecline(T("store/close"), () =>
        {
            dialog.Node.Destroy();
            m_Listener.OnPurchaseFailed(product, IStoreListener.AlreadyTold);
        });
    }

    public void RestoreTransactions(Action<bool> onDone) => InNextFrame(() => onDone(true));

    public void Confirm(IStoreProduct product)
    {
        if (m_Products[product.Id] is { Type: ProductType.Consumable } pack) pack.MarkTaken();
    }

    private void Deliver(Product product)
    {
        if (product.Type != ProductType.Consumable) product.WriteReceipt();
        if (m_Listener.ProcessPurchase(product)) Confirm(product);
    }

    private static string T(string key) => TranslationManager.TranslateRaw(key, "local_services");

    /// <summary>Like a real store, this one answers after the call to it has ended.</summary>
    private void InNextFrame(Action call)
    {
        Runtime.Current.Tasks.Start(this, Later());
        IEnumerator Later()
        {
            yield return null;
            call();
        }
    }

    private sealed class Product(ProductDefinition definition) : IStoreProduct
    {
        private readonly string m_ReceiptKey = $"store_receipt_{definition.Id}";
        private readonly string m_TakenKey = $"store_taken_{definition.Id}";

        private static Preferences Kept => Runtime.Current.Preferences;
        // In UTC: another time zone brings no second pack.
        private static DateTimeOffset Now => Runtime.Current.Host.UtcNow;
        private static string Today => Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

        public string Id => definition.Id;
        public ProductType Type => definition.Type;
        public bool IsAvailable => true;
        public bool HasReceipt => Kept.Has(m_ReceiptKey);
        public string Receipt => Kept.GetString(m_ReceiptKey);
        public string PriceText => T("store/free");
        public string CurrencyCode => "USD";
        public decimal Price => 0;
        public bool IsTakenToday => Type == ProductType.Consumable && Kept.GetString(m_TakenKey) == Today;
        public long SecondsToWait => IsTakenToday ? TimeSpan.SecondsPerDay - (long)Now.TimeOfDay.TotalSeconds : 0;

        public void WriteReceipt() => Keep(m_ReceiptKey);
        public void MarkTaken() => Keep(m_TakenKey);

        private static void Keep(string key)
        {
            Kept.SetString(key, Today);
            Kept.Save();
        }
    }
}

using System.Collections;
using App.Core.UI.Windows.InfoPopup;
using Common.Analytics;
using Common.Balance;
using Common.Internet;
using Common.Platform;
using Common.PlayerCommon;
using Common.Purchaser.Signal;
using Core.MoneyRefs;

namespace Common.Purchaser;

/// <summary>Sells the game's products through the store, one purchase at a time.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(PurchaserInitPhase), -30), IgnoreOtherStages]
public sealed class Purchaser : Component, IControlEntity, IStoreListener
{
    private const int SecondsToWaitForStore = 30;
    private const string ShopTag = "shop";

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IBalanceReader m_BalanceReader = null!;
    [Inject] private IAnalyticsEventsCommon m_AnalyticsEventsCommon = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private MoneyRefsController m_MoneyRefsController = null!;

    private readonly StringKeyEvaluator m_ShopProductsKey = new("ShopProducts");
    private HardModuleDto m_ProductDto = new();
    private IPurchaserConfig m_PurchaserConfig = new PurchaseConfig([]);
    private IStoreController? m_StoreController;
    private IStoreExtensions? m_StoreExtensions;

    private string? m_PurchaseInFlight;
    private readonly HashSet<(string Id, string Receipt)> m_Delivered = [];
    /// <summary>Delivered, but not saved yet. The store is told after the next good save: if the game ends before, it reports the purchase again.</summary>
    private readonly List<IStoreProduct> m_Unsaved = [];
    private readonly Dictionary<string, IStoreProduct> m_LeftOver = [];
    private Func<InappKey, bool>? m_LeftOverReceiver;
    private Action? m_OnComplete;
    private Action? m_OnFail;

    /// <summary>A purchase is on its way. Until it ends, another one is ignored.</summary>
    public bool IsBusy { get; private set; }

    public event Action? OnInitializingComplete;
    public event Action? OnInitializingFailed;
    public event Action? OnPurchaseComplete;
    public event Action? OnPurchaseFailed;
    public event Action? OnRestorePurchases;

    public bool IsInitialized => m_StoreController != null && m_StoreExtensions != null;
    /// <summary>The store gave no answer in time. One that answers late is ready all the same.</summary>
    public bool IsInitializationFailed { get; private set; }

    // ---- start

    public OperationStatus PreInit()
    {
        Node.SurviveSceneLoads();
        m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(m_ShopProductsKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        StartTask(GiveUpOnStore());
        if (BuildCatalogue()) StartStore();
        m_EventManager.Subscribe<RestorePurchasesSignal>(this, RestorePurchases, removeOnSceneChanged: false);
        m_EventManager.Subscribe<SavedSignal, bool>(this, OnSaved, removeOnSceneChanged: false);
        return OperationStatus.Done;
    }

    private bool BuildCatalogue()
    {
        var asset = m_AssetLoader.LoadSync<TextAsset>(m_ShopProductsKey);
        if (!asset.IsExist)
        {
            Log.Error(null, "ShopProductsConfig not loaded");
            return false;
        }
        var table = m_BalanceReader.Deserialize<HardModuleDto>(asset.Object.Text, m_ShopProductsKey.ToString());
        m_AssetLoader.UnloadAsset(m_ShopProductsKey);
        if (!table.IsExist) return false;
        m_ProductDto = table.Object;
        m_PurchaserConfig = new PurchaseConfig(m_ProductDto.Products.SelectMany(ReadProduct).ToList());
        return true;
    }

    private IEnumerable<InappInfo> ReadProduct(ProductDto product)
    {
        if (!Enum.TryParse<ProductType>(product.InappType, ignoreCase: true, out var type))
        {
            Log.Error(null, $"error in  product type = {product.InappType}");
            yield break;
        }
        var price = m_MoneyRefsController.GetOfferRefDto(product.AndroidCost);
        if (!price.IsExist)
        {
            Log.Error(this, $"product {product.Name} has no price: there is no price reference {product.AndroidCost}");
            yield break;
        }
        yield return new InappInfo(new InappKey(product.Id, product.Type), type, price.Object.Cost, product.ReleaseAndroidKey ?? "", product.Name);
    }

    private void StartStore()
    {
        var products = m_PurchaserConfig.InfoList
            .Where(info => info.ProductId != "")
            .Select(info => new ProductDefinition(info.ProductId, info.ProductType))
            .ToArray();
        Log.Info(null, $"Try to init Purchase; products count = {products.Length}");
        PlatformServices.Current.Store.Initialize(products, this);
    }

    private IEnumerator GiveUpOnStore()
    {
        for (var second = 0; second < SecondsToWaitForStore; second++)
        {
            if (IsInitialized) yield break;
            yield return Wait.RealSeconds(1);
        }
        if (!IsInitialized) DeclareFailure();
    }

    private void DeclareFailure()
    {
        IsInitializationFailed = true;
        OnInitializingFailed?.Invoke();
        Log.Error(null, "OnInitializeFailed");
    }

    // ---- what the store reports

    void IStoreListener.OnInitialized(IStoreController controller, IStoreExtensions extensions)
    {
        Log.Info(null, "Purchaser >> OnInitialized: PASS");
        (m_StoreController, m_StoreExtensions) = (controller, extensions);
        OnInitializingComplete?.Invoke();
    }

    void IStoreListener.OnInitializeFailed(string reason, string? message)
    {
        Log.Info(null, $"Purchaser >> OnInitializeFailed InitializationFailureReason:{reason} {message}");
        DeclareFailure();
    }

    void IStoreListener.OnPurchaseFailed(IStoreProduct product, string reason)
    {
        if (reason != IStoreListener.AlreadyTold) OpenPopup("purchase_fail_title", "purchase_failed");
        Log.Info(null, $"Purchase failed: {product.Id}\n{reason}");
        if (IsAskedFor(product)) Finish(isSuccess: false);
    }

    bool IStoreListener.ProcessPurchase(IStoreProduct product)
    {
        Log.Info(null, $"Purchase OK: ProcessPurchase: PASS. Product: '{product.Id}'");
        if (IsAskedFor(product))
        {
            Finish(isSuccess: true);
            return Count(product);
        }
        // A store may report a purchase twice.
        if (m_Delivered.Contains((product.Id, product.Receipt))) return !m_Unsaved.Contains(product);
        // What can be bought only once is restored by its receipt.
        if (GetInappInfo(product.Id).ProductType != ProductType.Consumable)
        {
            Count(product);
            m_EventManager.TriggerEvent<OnRestorePurchasesSuccessSignal>();
            return true;
        }
        m_LeftOver[product.Id] = product;
        return TryDeliverLeftOver(product);
    }

    /// <summary>Counts the purchase and saves, before the store hears of the delivery: it would not bring it again. False when the save failed.</summary>
    private bool Count(IStoreProduct product)
    {
        m_Delivered.Add((product.Id, product.Receipt));
        m_PlayerCommonController.IncreaseInappCounter();
        m_AnalyticsEventsCommon.SendInAppPurchase(product, GetInappInfo(product.Id));
        m_DataManager.SaveByExit();
        if (!m_DataManager.IsSaved) m_Unsaved.Add(product);
        return m_DataManager.IsSaved;
    }

    private void OnSaved(bool isSaved)
    {
        if (!isSaved) return;
        foreach (var product in m_Unsaved) m_StoreController!.Confirm(product);
        m_Unsaved.Clear();
    }

    // ---- paid for, but the game was closed or the connection lost before it was delivered

    /// <summary>Hands out such a purchase; false when the product is unknown. It is then handed out when the player asks for the same product again.</summary>
    public Func<InappKey, bool>? LeftOverReceiver
    {
        set
        {
            m_LeftOverReceiver = value;
            foreach (var product in m_LeftOver.Values.ToArray())
                if (TryDeliverLeftOver(product)) m_StoreController!.Confirm(product);
        }
    }

    /// <summary>The scene that asked is gone: what still arrives is left over.</summary>
    public void StopWaiting() => Forget();

    private bool TryDeliverLeftOver(IStoreProduct product)
    {
        if (m_LeftOverReceiver?.Invoke(GetInappInfo(product.Id).Key) != true) return false;
        m_LeftOver.Remove(product.Id);
        return Count(product);
    }

    /// <summary>A report of another product leaves the pending purchase alone: paying for one thing must not hand out another.</summary>
    private bool IsAskedFor(IStoreProduct product) => IsBusy && m_PurchaseInFlight == product.Id;

    // ---- buying

    /// <summary>Begins a purchase unless another one is on its way. The outcome comes later, and never twice.</summary>
    public void Buy(InappKey key, Action? onComplete, Action? onFail)
    {
        if (IsBusy) return;
        (m_OnComplete, m_OnFail) = (onComplete, onFail);
        Buy(key);
    }

    public void Buy(InappKey key)
    {
        if (IsBusy) return;
        if (!IsInitialized)
        {
            Log.Error(null, "BuyProductID FAIL. Not initialized.");
            Forget();
            return;
        }
        var product = GetProduct(key);
        if (product is not { IsAvailable: true })
        {
            Log.Error(null, "BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
            Forget();
            return;
        }
        if (m_Unsaved.Contains(product))
        {
            OpenPopup("purchase_fail_title", "purchase_failed");
            Forget();
            return;
        }
        IsBusy = true;
        if (m_LeftOver.Remove(product.Id))
        {
            Finish(isSuccess: true);
            if (Count(product)) m_StoreController!.Confirm(product);
            return;
        }
        m_PurchaseInFlight = product.Id;
        Log.Info(null, $"Purchasing product asychronously: '{product.Id}'");
        try { m_StoreController!.StartPurchase(product); }
        catch (Exception e)
        {
            Log.Error(null, $"BuyProductID: FAIL. Exception during purchase. {e.Message}");
            Forget();
        }
    }

    /// <summary>The purchaser stays busy while the callbacks run.</summary>
    private void Finish(bool isSuccess)
    {
        var (raised, callback) = isSuccess ? (OnPurchaseComplete, m_OnComplete) : (OnPurchaseFailed, m_OnFail);
        Log.Info(null,
            isSuccess ? "Invoke success" : $"Invoke fail! Event listeners: {raised?.GetInvocationList().Length ?? 0} Has callback: {callback != null}");
        try
        {
            raised?.Invoke();
            callback?.Invoke();
        }
        // The store must hear that the purchase is done, or it would come again.
        catch (Exception e) { Log.Exception(this, e); }
        Forget();
    }

    private void Forget()
    {
        (m_OnComplete, m_OnFail, m_PurchaseInFlight) = (null, null, null);
        IsBusy = false;
    }

    // ---- restoring

    public void RestorePurchases()
    {
        if (!IsInitialized)
        {
            Log.Info(null, "RestorePurchases FAIL. Not initialized.");
            return;
        }
        if (!m_StoreExtensions!.CanRestore)
        {
            Log.Info(null, $"RestorePurchases FAIL. Not supported on this platform. Current = {PlatformHelper.RunningPlatform}");
            return;
        }
        Log.Info(null, "RestorePurchases started ...");
        m_StoreExtensions.RestoreTransactions(OnRestored);
    }

    private void OnRestored(bool isSuccess)
    {
        if (isSuccess)
        {
            OnRestorePurchases?.Invoke();
            m_EventManager.TriggerEvent<OnRestorePurchasesSuccessSignal>();
            if (GetAllKeys().Any(WasBought)) OpenPopup("purchase_success_title", "purchase_success_body");
            else OpenPopup("purchase_fail_title", "purchase_nothing_to_restore_body");
        }
        else
        {
            m_EventManager.TriggerEvent<OnRestorePurchasesFailedSignal>();
            OpenPopup("purchase_fail_title", "purchase_fail_body");
        }
        Log.Info(null, $"RestorePurchases continuing: {isSuccess}. If no further messages, no purchases available to restore.");
    }

    private void OpenPopup(string title, string description) => m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
        TranslationManager.TranslateRaw(title, ShopTag), TranslationManager.TranslateRaw(description, ShopTag)));

    // ---- what is for sale

    public HardModuleDto GetProductDto() => m_ProductDto;
    public InappInfo GetInappInfo(InappKey key) => m_PurchaserConfig.GetInfo(key);
    public InappInfo GetInappInfo(string productId) => m_PurchaserConfig.GetInfo(productId);
    public InappKey[] GetAllKeys() => m_PurchaserConfig.InfoList.Select(info => info.Key).ToArray();
    public IStoreProduct? GetProduct(InappKey key) => GetProduct(GetInappInfo(key).ProductId);
    public IStoreProduct? GetProduct(string productId) => m_StoreController?.Find(productId);

    public Result<IStoreProduct> GetProductResult(InappKey key) => GetProductResult(GetInappInfo(key).ProductId);
    public Result<IStoreProduct> GetProductResult(string productId)
    {
        var product = GetProduct(productId);
        return new Result<IStoreProduct>(product, product != null);
    }

    /// <summary>The store holds a receipt for it: consumables never do.</summary>
    public bool WasBought(InappKey key)
    {
        if (m_StoreController == null)
        {
            Log.Info(null, "StoreController not init");
            return false;
        }
        var id = GetInappInfo(key).ProductId;
        if (m_StoreController.Find(id) is { } product) return product.HasReceipt;
        Log.Info(null, $"product - {id} == null");
        return false;
    }

    /// <summary>The store's words on a subscription, as long as it holds a receipt for it.</summary>
    public Result<SubscriptionInfo> SubscribedInfo(InappKey key)
    {
        if (m_StoreController == null)
        {
            Log.Info(null, "StoreController not init");
            return default;
        }
        var id = GetInappInfo(key).ProductId;
        var product = m_StoreController.Find(id);
        Log.Info(null, $"product - {id} {product switch { null => "== null", { HasReceipt: true } => "subscribed", _ => "not subscribed" }}");
        return product is { HasReceipt: true } ? new(new SubscriptionInfo(id, product.Receipt), true) : default;
    }

    /// <summary>The store's price, or the catalogue's while the store cannot be asked.</summary>
    public string GetPrice(InappKey key)
    {
        if (!NoInternetController.HasInternet || GetProduct(key) is not { } product) return $"{GetInappInfo(key).CostInUSD:0.##} $";
        var price = decimal.Round(product.Price, 2, MidpointRounding.ToEven);
        return $"{price:0.##} {(product.CurrencyCode is "USD" or "HKD" or "MOP" or "SGD" ? "$" : product.CurrencyCode)}";
    }
}

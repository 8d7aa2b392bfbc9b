using App.Core.Raid;
using App.Core.RewardSystem;
using App.Core.UI;
using App.Core.UI.Utility;
using Common.Purchaser;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Shop;

/// <summary>Opens the shop, fills its pages and sells what stands there. Offers are bought through it too.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 70, typeof(ProxyWindowFeaturesController))]
public sealed class ShopController : Component, IControlEntity
{
    /// <summary>Types of the products that have a page.</summary>
    public const string SkipItModuleKey = "SkipIt", LawsuitModuleKey = "LawsuitCurrency";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IconController m_IconController = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private LotBuyStrategy m_LotBuyStrategy = null!;
    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private List<ILeftOverReceiver> m_LeftOverReceivers = null!;
    [FastWindow("ShopWindow", onClosed: nameof(OnShopClose))] private ShopWindow m_Window = null!;
    private Action? m_OnClose;

    public OffersShopModuleController OfferModule { get; private set; } = null!;
    public Node NoAdsBannerParent => m_Window.BannersPlace;
    public Node ExpansionBannerParent => m_Window.BannersPlace;
    public LawsuitClaimPanel LawsuitClaimPanel => m_Window.RaidPage.ClaimPanel;

    public OperationStatus Initing()
    {
        m_Window.Init();
        OfferModule = new OffersShopModuleController(m_Window.OffersPlace);
        m_EventManager.Subscribe<ShopButtonClickSignal>(this, () => OpenShop(0, null));
        m_EventManager.Subscribe<ShowExpansionInfoSignal>(this, m_Window.ShowExpansionInfo);
        return OperationStatus.Done;
    }

    /// <summary>Purchases from before are delivered now that every feature can receive its rewards.</summary>
    public OperationStatus PostInit()
    {
        m_Purchaser.LeftOverReceiver = product => m_LeftOverReceivers.Exists(receiver => receiver.TryGrant(product));
        return OperationStatus.Done;
    }

    protected override void OnDestroyed()
    {
        m_Purchaser.LeftOverReceiver = null;
        m_Purchaser.StopWaiting();
    }

    /// <summary>Opens a page; `onClose` is called once.</summary>
    public void OpenShop(int page, Action? onClose)
    {
        m_OnClose = onClose;
        m_Window.SetPage(page);
        m_Window.Open(ShowPacks);
    }

    public void SetActiveRaidShop(bool isActive) => m_Window.SetActiveRaidShop(isActive);

    /// <summary>Buys an offer's product. The rewards are granted when the store confirms, then `completeCallback` is called.</summary>
    public void Buy(int id, IReadOnlyList<RewardDto> rewards, Action completeCallback)
    {
        if (m_ProductsController.GetProduct(id) is { IsExist: true, Object: var product })
            m_LotBuyStrategy.Buy(product.Id, product.Type, rewards, completeCallback);
        else Log.Error(null, $"[{nameof(ShopController)}] In method {nameof(Buy)}, not found product with id {id}");
    }

    /// <summary>Fills views with the packs of their product type.</summary>
    public void ShowPacks(ShopModuleView module, Action<ProductDto, ShopLotView> buy)
    {
        var products = m_ProductsController.GetProductsByType(module.ProductType);
        foreach (var (view, product) in module.GetShopLotViews(products.Count).Zip(products))
            view.Init(
                m_IconController.LoadSprite(product.Preview),
                m_ProductsController.GetLot(product.Id).Object?.Amount ?? 0,
                m_ProductsController,
                product.Id,
                () => buy(product, view));
    }

    private void ShowPacks()
    {
        foreach (var module in m_Window.Modules) ShowPacks(module, (product, view) => m_LotBuyStrategy.BuyPack(product, reward => Celebrate(view, reward)));
    }

    private static void Celebrate(ShopLotView pack, IReward reward)
    {
        if (reward is SkipItReward) Celebration.LargeWithTickets(pack.Node);
        else Celebration.Middle(pack.Node);
    }

    private void OnShopClose()
    {
        var onClose = m_OnClose;
        m_OnClose = null;
        onClose?.Invoke();
    }
}

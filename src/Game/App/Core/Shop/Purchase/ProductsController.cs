using Common.Platform;
using Common.Purchaser;
using Core.MoneyRefs;

namespace App.Core.Shop;

/// <summary>Knows what can be bought for money: the products, their prices, and what each pack gives.</summary>
[ComponentBean(InitMethod = nameof(Initialize)), InScene(SceneNames.Core)]
public sealed class ProductsController : Component
{
    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private MoneyRefsController m_MoneyRefsController = null!;
    private readonly Dictionary<int, ProductDto> m_Products = [];
    private readonly Dictionary<int, ShopLotDto> m_Lots = [];

    public void Initialize()
    {
        foreach (var product in GetProducts()) m_Products[product.Id] = product;
        if (m_ConfigLoader.LoadConfig<ShopDto>("ShopConfig", out var shop))
            foreach (var lot in shop.HardModule.Lots) m_Lots[lot.Id] = lot;
    }

    public IReadOnlyList<ProductDto> GetProducts() => m_Purchaser.GetProductDto().Products;
    public IReadOnlyList<ProductDto> GetProductsByType(string type) => GetProducts().Where(product => product.Type == type).ToArray();
    public Result<ProductDto> GetProduct(int productId) => new(m_Products.GetValueOrDefault(productId), m_Products.ContainsKey(productId));
    public Result<ShopLotDto> GetLot(int productId) => new(m_Lots.GetValueOrDefault(productId), m_Lots.ContainsKey(productId));

    /// <summary>Seconds until the product can be had again.</summary>
    public long GetSecondsToWait(int productId) => InStore(productId)?.SecondsToWait ?? 0;

    /// <summary>Price as the store writes it; while the store cannot be asked, as the game does. `ownPrice` names the price reference of an offer.</summary>
    public string GetProductPrice(int productId, int ownPrice = 0)
    {
        if (InStore(productId) is { } product) return product.PriceText;
        if (GetProduct(productId) is { IsExist: true, Object: var known })
            return (m_MoneyRefsController.GetOfferRefDto(ownPrice).Object ?? m_MoneyRefsController.GetOfferRefDto(known.IosCost).Object)?.En ?? "";
        Log.Error(null, $"[{nameof(ProductsController)}] In method {nameof(GetProductPrice)}, product with id {productId} not found.");
        return "";
    }

    public string GetProductPrice(InappKey key) => GetProductPrice(key.ID);

    /// <summary>The store's product; none while the store cannot be asked, or where it does not sell that.</summary>
    public IStoreProduct? InStore(int productId) =>
        GetProduct(productId) is { IsExist: true, Object: var product } ? m_Purchaser.GetProduct(new InappKey(product.Id, product.Type)) : null;
}

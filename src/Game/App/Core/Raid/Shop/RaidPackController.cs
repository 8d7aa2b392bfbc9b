using App.Core.Shop;

namespace App.Core.Raid;

/// <summary>What the packs for raids share: their prices, and the way through the store.</summary>
public abstract class RaidPackController(string productType) : Component
{
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private LotBuyStrategy m_LotBuyStrategy = null!;

    protected abstract void Grant(RaidPack pack);

    protected string PriceOf(RaidPack pack) => m_ProductsController.GetProductPrice(pack.ProductId);
    protected void Buy(RaidPack pack) => m_LotBuyStrategy.Buy(pack.ProductId, productType, () => Grant(pack));
}

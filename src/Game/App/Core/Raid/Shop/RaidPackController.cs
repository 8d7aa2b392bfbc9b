using App.Core.Shop;

namespace App.Core.Raid;

/// <summary>Sells packs for raids through the store.</summary>
public abstract class RaidPackController(string productType) : Component
{
    [Inject] private LotBuyStrategy m_LotBuyStrategy = null!;
    [Inject] protected ProductsController ProductsController = null!;

    protected abstract void Grant(RaidPack pack);

    protected void Buy(RaidPack pack) => m_LotBuyStrategy.Buy(pack.InappId, productType, () => Grant(pack));
}

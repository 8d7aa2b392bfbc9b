using Common.Internet;
using Common.Purchaser;
using Core.MoneyRefs;

namespace App.Core.Raid;

/// What the packs for raids share: their prices, and the way through the store.
public abstract class RaidPackController(string productType) : Component
{
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private MoneyRefsController m_MoneyRefsController = null!;

    protected abstract void Grant(RaidPack pack);

    protected string PriceOf(RaidPack pack)
    {
        if (m_Purchaser.GetProduct(Key(pack)) is { } product) return product.PriceText;
        var cost = m_Purchaser.GetProductDto().Products.Find(product => product.Id == pack.ProductId)?.IosCost ?? 0;
        return m_MoneyRefsController.GetOfferRefDto(cost).Object?.En ?? "";
    }

    protected void Buy(RaidPack pack)
    {
        if (NoInternetController.HasInternet && m_Purchaser.IsInitialized) m_Purchaser.Buy(Key(pack), () => Grant(pack), null);
        else m_WindowsManager.Open("ShopNoInternetWindow");
    }

    private InappKey Key(RaidPack pack) => new(pack.ProductId, productType);
}

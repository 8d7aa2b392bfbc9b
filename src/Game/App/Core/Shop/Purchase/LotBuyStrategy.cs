using App.Core.Currency;
using App.Core.RewardSystem;
using Common.Internet;
using Common.Purchaser;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Shop;

/// <summary>The way of every purchase. What was bought is granted once the store confirms.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class LotBuyStrategy : Component, ILeftOverReceiver
{
    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private RewardResolver m_RewardResolver = null!;
    [Inject] private ShopNoConnectionController m_NoConnectionController = null!;
    [Inject] private GoldCurrencyController m_Gold = null!;
    [Inject] private DiamondCurrencyController m_Diamonds = null!;

    /// <summary>An offer, which names its rewards itself.</summary>
    public void Buy(int id, string type, IReadOnlyList<RewardDto> rewards, Action? completeCallback) => Buy(id, type, () =>
    {
        m_RewardResolver.Collect(rewards);
        completeCallback?.Invoke();
    });

    /// <summary>A pack of the shop.</summary>
    public void BuyPack(ProductDto product, Action<IReward>? completeCallback)
    {
        // What cannot be granted is not sold.
        if (RewardOf(product.Id) is { } reward) Buy(product.Id, product.Type, () =>
        {
            m_RewardResolver.Collect(reward);
            completeCallback?.Invoke(reward);
        });
        else Log.Error(null, "I cant give u unknown reward");
    }

    public bool TryGrant(InappKey key)
    {
        if (RewardOf(key.ID) is not { } reward) return false;
        m_RewardResolver.Collect(reward);
        return true;
    }

    private IReward? RewardOf(int productId) =>
        m_ProductsController.GetLot(productId) is { IsExist: true, Object: var lot } ? LotToRewardConverter.Convert(lot).Object : null;

    /// <summary>Asks the store; the callback grants what was bought. Without a connection the player is told so.</summary>
    public void Buy(int id, string type, Action onBought)
    {
        if (NoInternetController.NoInternet || !m_Purchaser.IsInitialized)
        {
            m_NoConnectionController.ShowNoInternetWindow();
            return;
        }
        m_Purchaser.Buy(new InappKey(id, type), () =>
        {
            onBought();
            Log.Info(null, $"buy success: {type}{id}");
        }, null);
    }

    /// <summary>A pack that one of the game's own currencies buys.</summary>
    public void BuyAction(ShopLotDto lot)
    {
        if (new CurrencyResolver(m_Gold, m_Diamonds).GetCurrencyController(lot.Currency) is not { IsExist: true, Object: var currency })
            Log.Error(null, $"currency controller with {lot.Currency} not exist");
        else if (LotToRewardConverter.Convert(lot) is not { IsExist: true, Object: var reward }) Log.Error(null, "I cant give u unknown reward");
        else if (!currency.Spend(lot.Price)) Log.Info(null, "not enough currency");
        else m_RewardResolver.Collect(reward);
    }
}

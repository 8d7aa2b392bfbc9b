using App.Core.RewardSystem;

namespace App.Core.Shop;

/// <summary>Turns what a pack gives into rewards that can be granted.</summary>
public static class LotToRewardConverter
{
    public static Result<IReward> Convert(ShopLotDto lot)
    {
        IReward? reward = lot.Item switch
        {
            "Soft" => new GoldReward(lot.Amount),
            "Hard" => new DiamondReward(lot.Amount),
            "Item" => new ItemReward(lot.Amount, lot.ItemId),
            "SkipIt" => new SkipItReward(lot.Amount),
            "LawsuitCurrency" => new LawsuitReward(lot.Amount),
            "transport" => new TransportReward(lot.Item, lot.ItemId),
            "collections" => new CollectionItemReward(lot.Item, lot.ItemId),
            _ => null,
        };
        return new(reward, reward != null);
    }
}

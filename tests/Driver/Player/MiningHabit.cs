using App.Core.Businesses;

namespace Driver;

/// <summary>Diamonds and gold for the next customer.</summary>
public sealed class MiningHabit(SimulatedPlayer player) : BusinessHabit<Mining>(player)
{
    public override IEnumerable<Wish> Wishes =>
        from mine in Owned
        where mine is { IsTopLevel: false, IsUpgrading: false, CanUpgrade: false }
        let isGold = mine.Data.Diamonds >= mine.DiamondsCondition
        let resource = isGold ? Mining.Gold : Mining.Diamonds
        let missing = isGold ? mine.GoldCondition - mine.Data.Gold : mine.DiamondsCondition - mine.Data.Diamonds
        let pack = mine.Dto[resource]
        let packs = (missing + pack.Mining * 100 - 1) / (pack.Mining * 100)
        select new Wish($"{resource} for the mine", packs * pack.Price, (double)(mine.NextLevelIncome - mine.GetIncome()) / 2, () => Visit(mine, () =>
        {
            Do("Resources", resource);
            Player.Write("Count", packs.ToString());
            Do("Buy");
        }));
}

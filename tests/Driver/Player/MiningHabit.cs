using System.Numerics;
using App.Core.Businesses;

namespace Driver;

/// <summary>The mine wants stock, then only time.</summary>
public sealed class MiningHabit(SimulatedPlayer player) : BusinessHabit<Mining>(player)
{
    public override IEnumerable<Shortcut> Shortcuts =>
        Owned.Where(mine => mine.IsUpgrading).SelectMany(mine => ToSkip(mine, (double)(mine.NextLevelIncome - mine.GetIncome())));

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            foreach (var wish in ToOpen("mine", (double)Configuration<MiningDto>("MiningConfig").StartProfit, most: Player.IsSensible ? 1 : 3)) yield return wish;
            foreach (var mine in Owned.Where(mine => mine is { IsTopLevel: false, IsUpgrading: false }))
            {
                var gain = (double)(mine.NextLevelIncome - mine.GetIncome());
                // It is chosen already.
                if (mine.Lack is var (resource, packs))
                    yield return new($"{resource} for the mine", packs * mine.Dto[resource].Price, gain / 2, () => Visit(mine, "Resources", "Buy"));
                if (mine.CanUpgrade) yield return new($"mine level {mine.Data.Level}", BigInteger.Zero, gain, () => Visit(mine, "Upgrade"));
            }
        }
    }
}

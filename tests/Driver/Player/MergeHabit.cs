using App.Core.Businesses;

namespace Driver;

/// He merges as soon as he can, and builds stage after stage.
public sealed class MergeHabit(SimulatedPlayer player) : BusinessHabit<StagedBusiness>(player)
{
    private readonly MergeBusinessController[] m_mergers = [.. player.Game.Game.Scenes.FindAll<MergeBusinessController>(includeInactive: true)];

    public override IEnumerable<Wish> Wishes =>
    [
        .. from merger in m_mergers
           where !Owned.Any(business => business.Category == merger.Category) && merger.Conditions.All(condition => condition.IsMetBy(condition.Best))
           select new Wish($"merging {merger.Category}", merger.Price, (double)merger.Income, () => Merge(merger)),
        .. from business in Owned
           where !business.IsLastStage && !business.IsUpgrading
           let gain = business.Dto.Upgrades[business.Stage + 1].Profit - business.Current.Profit
           select new Wish($"{business.Category} stage {business.Stage + 2}", business.Current.PriceInCents, gain * 100, () => Visit(business, "Upgrade/Button")),
    ];

    private void Merge(MergeBusinessController merger)
    {
        Do("BusinessesToggle", "Create");
        // With all places taken there is nothing else to choose.
        if (Player.Sees("Tiers/Segment 4")) Do("Tiers/Segment 4");
        Do($"{merger.Category}/Row/Merge", "Continue", "Buy");
        Player.CloseWindows();
        Do("ClickerToggle");
    }
}

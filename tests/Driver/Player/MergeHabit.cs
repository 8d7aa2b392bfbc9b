using App.Core.Businesses;

namespace Driver;

/// <summary>Merges as soon as he can, and buys again what went into it.</summary>
public sealed class MergeHabit(SimulatedPlayer player) : BusinessHabit<IBusiness>(player)
{
    private readonly MergeBusinessController[] m_mergers = [.. player.Game.Game.Scenes.FindAll<MergeBusinessController>(includeInactive: true)];

    public override IEnumerable<Wish> Wishes =>
        from merger in m_mergers
        where merger.IsConditionMet() && Owned.All(business => business.Category != merger.Category)
        select new Wish($"business {merger.Type.Name}", merger.Price, (double)merger.Price, () => Merge(merger));

    private void Merge(MergeBusinessController merger)
    {
        if (Businesses.IsMaxCount) Visit(Owned.Except(m_mergers.SelectMany(NeededFor)).MinBy(business => business.GetCapitalization())!, "Info", "Sell", "Yes");
        if (!merger.IsConditionMet()) return; // a ship has sailed its last mile meanwhile
        Do("BusinessesToggle", "Create", "Tiers/Segment 4", $"{merger.Category}/Row/Merge", "Continue", "Buy");
        Player.CloseWindows();
    }

    private static IEnumerable<IBusiness> NeededFor(MergeBusinessController merger) =>
        merger.Conditions.Select(condition => condition.Best).OfType<IBusiness>();
}

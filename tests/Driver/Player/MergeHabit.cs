using App.Core.Businesses;

namespace Driver;

/// <summary>He merges as soon as he can, again and again, and builds stage after stage.</summary>
public sealed class MergeHabit(SimulatedPlayer player) : BusinessHabit<StagedBusiness>(player)
{
    /// <summary>For which one saves.</summary>
    private const int Days = 2;

    private readonly (MergeBusinessController Merger, double Share)[] m_mergers =
    [
        .. from merger in player.Game.Game.Scenes.FindAll<MergeBusinessController>(includeInactive: true)
           select (merger, player.Game.Get<Common.Config.ConfigLoader>().LoadConfig<StagedBusinessDto>(merger.Type.Name, out var stages)
               ? stages.Upgrades.Max(stage => (double)stage.Profit / (double)stage.Capitalization) : 0),
    ];

    public override IEnumerable<Wish> Wishes =>
    [
        .. from entry in m_mergers
           let merger = entry.Merger
           // He wants to see the next great thing before he builds the same again.
           where (!Owned.Any(business => business.Category == merger.Category)
               || Owned.Select(business => business.Category).Distinct().Count() == m_mergers.Length)
               && merger.Conditions.All(condition => condition.IsMetBy(condition.Best))
           select new Wish($"business {merger.Type.Name}", merger.Price, (double)merger.Price * entry.Share * Player.Boosted, () => Merge(merger)),
        .. from business in Owned
           where !business.IsLastStage && !business.IsUpgrading
           select Step(business, $"{business.Category} stage {business.Stage + 2}", business.Current.UpgradePrice, GainOf(business) * Player.Boosted),
        .. Preparations,
    ];

    /// <summary>Whoever can nearly pay for the next great thing wants what it is made of.</summary>
    private IEnumerable<Wish> Preparations =>
        from entry in m_mergers
        where !Owned.Any(business => business.Category == entry.Merger.Category)
            && (double)entry.Merger.Price < (double)Player.Money + Days * 24 * Player.IncomePerHour
        from condition in entry.Merger.Conditions
        let part = condition.Best as LevelledBusiness
        where part is { IsTopLevel: false, IsUpgrading: false } && !condition.IsMetBy(part)
        select Step(part, $"{part.GetData().GetCompanyType()} level {part.CurrentLevel + 2}", part.GetUpgradePrice(), (double)part.GetUpgradePrice());

    public override IEnumerable<Shortcut> Shortcuts =>
        from business in Owned
        where business is { IsUpgrading: true, Raid: null, Data.UpgradeBoosted: false }
        select new Shortcut("faster stage", GainOf(business) * Player.Boosted * (double)business.UpgradeSecondsLeft! * 3 / 4 / 3600,
            () => VisitForShortcut(business, "Skip"));

    private static double GainOf(StagedBusiness business) => (double)(business.Dto.Upgrades[business.Stage + 1].Profit - business.Current.Profit);

    private void Merge(MergeBusinessController merger) => InBusinesses(() =>
    {
        // With all places taken there is nothing else to choose.
        Do(Businesses.IsMaxCount ? "Foot/Merge" : "Create");
        if (Player.Sees("Tiers/Segment 4")) Do("Tiers/Segment 4");
        Do($"{merger.Category}/Row/Merge");
        // A ship may have worn out on the way.
        if (Player.Sees("Continue"))
        {
            Do("Continue");
            DoAndConfirm("Buy");
        }
        Player.CloseWindows();
    });
}

using App.Core.Businesses;

namespace Driver;

/// <summary>The next level or stage of each business.</summary>
public sealed class UpgradeHabit(SimulatedPlayer player) : BusinessHabit<IShownBusiness>(player)
{
    /// <summary>Seconds that a break takes as well.</summary>
    private const int ShortWait = 10;

    public override IEnumerable<Wish> Wishes =>
        from business in Owned
        where business.NextUpgrade != null && business is not Mining { CanUpgrade: false }
        let next = business.NextUpgrade
        select new Wish($"{business.GetData().GetCompanyType()}, {business.LevelText} done", next.Price, (double)next.Income, () => Visit(business, "Upgrade"));

    public override void Tend()
    {
        if (!Player.Temper.EndsWaits) return;
        // The one may be over while he ends the other.
        while (Owned.FirstOrDefault(business => business is not StagedBusiness && business.UpgradeSecondsLeft > ShortWait) is { } waiting)
            Visit(waiting, () => Player.Take("Skip"));
    }

    /// <summary>A stage of a merged business can be sped up once, to a quarter of its time.</summary>
    public override IEnumerable<Shortcut> Shortcuts =>
        from business in Owned.OfType<StagedBusiness>()
        where business is { IsUpgrading: true, Data.UpgradeBoosted: false }
        let gain = (double)(business.Dto.Upgrades[business.Stage + 1].Profit - business.Current.Profit)
        select new Shortcut("faster stage", gain * business.UpgradeSecondsLeft!.Value / 3600 * 3 / 4, () => Visit(business, () => Player.Take("Skip")));
}

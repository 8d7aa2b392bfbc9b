using System.Numerics;
using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>What the card on the income screen leads to: what waits for the player, else what to save for.</summary>
public sealed partial class BusinessesController
{
    /// <summary>An hour of play pays for so many wishes at least, and for so many trifles.</summary>
    private const int WishesInAnHour = 5, Trifles = 360;
    /// <summary>A new kind counts as if it earned so many times as much, one more of a kind as if it earned so much less.</summary>
    private const double Novelty = 2.5, Repetition = 0.6;
    /// <summary>What can be had at once and earns its price back so many times as soon comes before anything new.</summary>
    private const double MuchSooner = 1.5;
    /// <summary>An hour of saving is as long as so many: what is near comes first.</summary>
    private const int Impatience = 2;
    /// <summary>A card is wished for when it is so near.</summary>
    private const double HoursForCard = 0.5;
    /// <summary>Who has to collect by hand wants to feel it more.</summary>
    private const int ByHand = 20;
    /// <summary>In which a business earns its price back, where that is not known.</summary>
    private const int UsualHours = 48;
    /// <summary>All that earns its price back in so few hours comes before a dream.</summary>
    private const int HoursOfDream = 96;
    /// <summary>A new kind that can be had after so many hours of play comes before all but what earns its price back in so few.</summary>
    private const double HoursForNews = 0.5, HoursOfNews = 0.7;
    /// <summary>In seconds. Work that ends within a moment is watched to its end, any other for so long as one needs to see that it has begun.</summary>
    private const int Moment = 6, Glance = 2;

    /// <summary>In seconds. While the goal is so far away a free boost is proposed, for a part of each round.</summary>
    private const int FarAway = 120, RoundOfProposals = 300, TimeOfProposal = 30;

    private readonly GoalChoice m_GoalChoice = new();
    /// <summary>When the upgrade that was the goal was bought.</summary>
    private double? m_WorkBegan;

    private IEnumerable<IShownBusiness> Shown => m_Businesses.OfType<IShownBusiness>();

    /// <summary>What stands still or is ready comes before what costs money.</summary>
    private void ShowNext(NextBusinessPanel panel)
    {
        if (m_RaidEntities.Find(income => income.RaidLock.LockingRaid != null) is { } stopped)
            panel.Show(stopped.RaidLock.LockingRaid!, LocalizeStub.Localize(stopped.NameLocalizationKey));
        else if (StandingStill is { } still) panel.Show(still);
        else if (Ready is { } ready) panel.Show(ready, ReadyIn(ready));
        else if (Shown.FirstOrDefault(business => business.Needs != null && (business.GetTotalIncome() <= 0 || BeginsForFree(business))) is { } idle)
            panel.Show(idle);
        else ShowGoal(panel);
    }

    private void ShowGoal(NextBusinessPanel panel)
    {
        var worked = Shown.FirstOrDefault(business => business.UpgradeSecondsLeft != null && m_GoalChoice.IsUpgradeOf(business));
        m_WorkBegan = worked == null ? null : m_WorkBegan ?? Runtime.RealSinceStart;
        // The next level follows at once: no other goal comes up in between.
        if (worked != null && (worked.UpgradeSecondsLeft <= Moment || Runtime.RealSinceStart < m_WorkBegan + Glance))
        {
            panel.ShowWork(worked);
            return;
        }
        var goal = m_GoalChoice.Choose(Goals, m_SoftCurrencyController.Value, IsIncomeScreenInSight);
        m_Data.Goal = m_GoalChoice.Name;
        // One that earns by itself need only be set going again, if that is free or it has earned more than the goal costs.
        var still = Resting.FirstOrDefault(business => business is not IProjectedIncomeBusiness && !IsTrifle(business)
            && (business.NeedsPrice.IsZero || business.GetTotalIncome() > (goal?.Price ?? 0)));
        if (still != null) panel.Show(still);
        else if (goal != null && 3600 * HoursToSave(goal.Price) > FarAway && Runtime.RealSinceStart % RoundOfProposals > RoundOfProposals - TimeOfProposal
            && BestToBoost is { } best) panel.ShowBoost(best);
        else if (goal != null) panel.Show(goal);
        else if (Resting.FirstOrDefault() is { } resting) panel.Show(resting);
        else panel.ShowNothing();
    }

    // ---- what waits for the player

    /// <summary>Where most waits to be collected by hand.</summary>
    private IShownBusiness? Ready => Shown.Where(business => WorthCollectingIn(business) > 0).MaxBy(ReadyIn);
    /// <summary>Nobody is sent for less than two minutes bring.</summary>
    public bool IsWorthATap(BigInteger sum) => 30 * sum >= GetIncomePerHour();
    private BigInteger WorthCollectingIn(IBusiness business) => ReadyIn(business) is var ready && IsWorthATap(ready) ? ready : 0;
    /// <summary>A film, while its crew stands about.</summary>
    private bool BeginsForFree(IShownBusiness business) => business.QuickStep is { IsGain: true } step && IsWorthATap(step.Sum);
    private BigInteger MostReady => Ready is { } ready ? ReadyIn(ready) : 0;
    private static BigInteger ReadyIn(IBusiness business) => (business as IProjectedIncomeBusiness)?.GetProjectedIncome() ?? 0;

    /// <summary>What could be done there now would not be felt.</summary>
    public bool IsTrifle(IShownBusiness business) =>
        ReadyIn(business) > 0 ? WorthCollectingIn(business).IsZero : business.NextUpgrade is { } upgrade && !m_IncomeController.IsFelt(upgrade.Income);

    /// <summary>Those that stand still. The one that has earned most comes first.</summary>
    private IEnumerable<IShownBusiness> Resting =>
        Shown.Where(business => business.Needs != null).OrderByDescending(business => business.GetTotalIncome());

    /// <summary>Each hour costs much there, while what is ready can wait: a great business that need only be set going, for little.</summary>
    private IShownBusiness? StandingStill => Resting.FirstOrDefault(business => business is not IProjectedIncomeBusiness
        && 10 * business.NeedsPrice <= m_SoftCurrencyController.Value
        && 10 * (business.NextUpgrade?.Income ?? business.GetCapitalization() / UsualHours) >= BigInteger.Max(GetIncomePerHour(), MostReady));

    // ---- what to save for

    /// <summary>What the player earns in an hour of play. The wages of a crew can take more than that.</summary>
    private BigInteger Pace => BigInteger.Max(1, m_IncomeController.GetIncomePerHour() + m_ClickerController.TapIncomePerHour);

    /// <summary>What can be saved for, with the hours until it has earned its price back. A wish has only those until it can be paid.</summary>
    private IEnumerable<(Goal Goal, double Hours)> Goals
    {
        get
        {
            foreach (var goal in m_GoalSources.Concat(m_Businesses.OfType<IGoalSource>()).SelectMany(source => source.Goals))
                if (goal.IsWish ? IsNear(goal) : IsFelt(goal)) yield return Weigh(goal);
            var upgrades = Upgrades.Where(offer => m_IncomeController.IsFelt(offer.Upgrade.Income)).ToArray();
            foreach (var (business, upgrade) in upgrades) yield return Weigh(GoalOf(business, upgrade));
            var hoursAtHand = upgrades.Where(offer => m_SoftCurrencyController.IsEnough(offer.Upgrade.Price))
                .Select(offer => offer.Upgrade.HoursToEarnBack)
                .FirstOrDefault(double.PositiveInfinity);
            var types = NextTypes.ToArray();
            var isNewMuchLater = types.Where(IsMissing).Select(HoursToEarnBackOf).DefaultIfEmpty().Min() >= MuchSooner * hoursAtHand;
            foreach (var type in types) yield return Weigh(GoalOf(type, !IsMissing(type) ? Repetition : isNewMuchLater ? 1 : Novelty));
        }
    }

    /// <summary>The one that gains most by a boost of its own.</summary>
    private IShownBusiness? BestToBoost => Shown
        .Where(business => business.BoostStep != null && m_IncomeController.IsFelt(business.SteadyIncome * BoostForAds.Percent / 100))
        .MaxBy(business => business.SteadyIncome);

    /// <summary>Neither what is new nor what all led to has to earn its price back soon.</summary>
    private (Goal Goal, double Hours) Weigh(Goal goal)
    {
        var toSave = HoursToSave(goal.Price);
        var hours = Impatience * toSave + (goal.IsDream ? HoursOfDream : goal.HoursToEarnBack ?? 0);
        // Of two that are as near, the better deal comes first.
        return (goal, goal.IsNewKind && toSave <= HoursForNews ? Math.Min(hours, HoursOfNews + toSave + hours / 100) : hours);
    }

    private bool IsNear(Goal wish) => wish.IsFree
        ? HoursToSave(wish.Price) <= HoursForCard
        : wish.Price * WishesInAnHour <= Pace && wish.Price * Trifles >= Pace;

    /// <summary>Nobody who earns a million an hour saves for a few thousand more.</summary>
    private bool IsFelt(Goal goal) =>
        goal.HoursToEarnBack is not > 0 || m_IncomeController.IsFelt((BigInteger)((double)goal.Price / goal.HoursToEarnBack.Value));

    private double HoursToSave(BigInteger price) => (double)BigInteger.Max(0, price - m_SoftCurrencyController.Value) / (double)Pace;

    private Goal GoalOf(BusinessDto type, double appeal) =>
        new(Houses.Of(type.Sprite, 0), NameOfNext(type), GainOf(type) ?? "", type.Price, () => OpenCreateWindow(type))
        {
            HoursToEarnBack = HoursToEarnBackOf(type) / appeal,
            IsNewKind = IsMissing(type),
        };
    /// <summary>"Coffee bar", then "Coffee bar no. 2".</summary>
    private static string NameOfNext(BusinessDto type) => type.CountOwned() is > 0 and var owned
        ? TranslationManager.Format("business/number", "business", LocalizeStub.Localize(type.DisplayName), owned + 1)
        : LocalizeStub.Localize(type.DisplayName);
    private static Goal GoalOf(IShownBusiness business, UpgradeOffer upgrade) =>
        new(business.Picture, business.GetDisplayName(), upgrade.Gain, upgrade.Price, business.OpenNeeds)
        {
            Upgraded = business,
            HoursToEarnBack = upgrade.HoursToEarnBack,
        };

    /// <summary>The first to earn its price back comes first.</summary>
    private IEnumerable<(IShownBusiness Business, UpgradeOffer Upgrade)> Upgrades =>
        from business in Shown
        where business.Raid == null
        let upgrade = business.NextUpgrade
        where upgrade != null
        orderby upgrade.HoursToEarnBack
        select (business, upgrade);

    /// <summary>Those that the player would feel, and for which there is room, or a business that earns next to nothing beside them.</summary>
    private IEnumerable<BusinessDto> NextTypes =>
        from type in ForSale
        where CanOpenBusiness || CanMerge && GrowthOf(type)?.FirstIncome >= 10 * Least?.GetIncome()
        where IsMissing(type) || KindOf(type) is not IProjectedIncomeBusiness { IsOneEnough: true }
        where IsFelt(type)
        select type;
    /// <summary>A new kind by what it grows to. Whoever has seen one grow counts only what the next one earns at first.</summary>
    private bool IsFelt(BusinessDto type) =>
        m_IncomeController.IsFelt(((IsMissing(type) ? GrowthOf(type)?.Income : GrowthOf(type)?.FirstIncome) ?? type.Price / UsualHours)
            / (KindOf(type) is IProjectedIncomeBusiness ? ByHand : 1));
    private double HoursToEarnBackOf(BusinessDto type) =>
        GrowthOf(type) is { } growth ? (double)growth.Paid / Math.Max(1, (double)growth.Income) : UsualHours;
    private IShownBusiness? Least => Shown.Where(business => business is not IProjectedIncomeBusiness).MinBy(business => business.GetIncome());
    private bool IsMissing(BusinessDto type) => !m_Businesses.Exists(business => business.GetData().GetCompanyType() == type.Name);

    private IEnumerable<BusinessDto> ForSale => m_CategoriesDto.Categories.Where(category => !category.IsHidden).SelectMany(category => TypesOf(category.Name));

    /// <summary>Of the companies that the player can pay for.</summary>
    private IEnumerable<BusinessDto> Affordable => ForSale.Where(type => m_SoftCurrencyController.IsEnough(type.Price));
    private BusinessDto? DearestAffordable => Affordable.MaxBy(type => type.Price);

    /// <summary>
    /// With all places taken: a kind that the player does not have and would feel, and that is worth more than the least of the businesses.
    /// Nobody has to sell while a merger makes room.
    /// </summary>
    public BusinessDto? WorthAPlace =>
        IsMaxCount && !IsMergeReady && Affordable.Where(type => IsMissing(type) && IsFelt(type)).MaxBy(type => type.Price) is { } type
        && m_Businesses.Exists(business => business.GetCapitalization() < type.Price)
            ? type
            : null;

    public double HoursToEarnBack => Math.Min(
        Upgrades.Select(offer => offer.Upgrade.HoursToEarnBack).FirstOrDefault(double.PositiveInfinity),
        NextTypes.Where(type => GrowthOf(type) != null).Select(HoursToEarnBackOf).DefaultIfEmpty(double.PositiveInfinity).Min());

    /// <summary>Each kind's configuration is read once for a price.</summary>
    private readonly Dictionary<(string, BigInteger), Growth?> m_Growths = [];

    /// <summary>What a company earns an hour at first, what it grows to when so much was paid, and what it earns with all upgrades.</summary>
    private sealed record Growth(BigInteger FirstIncome, BigInteger Income, BigInteger Paid, BigInteger TopIncome);

    private Growth? GrowthOf(BusinessDto type)
    {
        if (m_Growths.TryGetValue((type.Name, type.Price), out var known)) return known;
        if (KindOf(type) is { } kind && kind.GetGrowth(type.Name, type.Price, m_ConfigLoader) is var (income, paid))
            known = new(kind.GetFirstIncome(type.Name, m_ConfigLoader), income, paid, kind.GetTopIncome(type.Name, m_ConfigLoader));
        return m_Growths[(type.Name, type.Price)] = known;
    }

    /// <summary>
    /// What it earns as soon as it is bought, with the boost that runs, or what a further one earns at most.
    /// For what takes days to pay nobody counts on a boost.
    /// </summary>
    private string? GainOf(BusinessDto type)
    {
        if (KindOf(type) is not { } kind || GrowthOf(type) is not { } growth) return null;
        if (kind is IProjectedIncomeBusiness worked) return worked.TellFirstWork(type.Name, m_Container);
        var isBoosted = HoursToEarnBackOf(type) < 24;
        return kind.TellFirstIncome(growth.FirstIncome * (100 + (isBoosted ? RunningBoost?.Percent ?? 0 : 0)) / 100);
    }

    /// <summary>What one more of a kind can grow to, if it can.</summary>
    private string? LaterGainOf(BusinessDto type) =>
        !IsMissing(type) && GrowthOf(type) is { } growth && growth.TopIncome > growth.FirstIncome
            ? TranslationManager.Format("business/later", "business", GainText.PerHour(growth.TopIncome))
            : null;

    private IKnownIncomeBusiness? KindOf(BusinessDto type) => m_BusinessesCreator.Create(type.Category) as IKnownIncomeBusiness;
}

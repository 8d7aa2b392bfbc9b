using System.Numerics;
using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>The screen of the businesses, their street, and the windows that lead to a new one.</summary>
public sealed partial class BusinessesController
{
    /// <summary>So many things can be had in an hour of play, when each is near, or a trifle.</summary>
    private const int NearGoals = 24, Trifles = 120;
    private const double Novelty = 2.5, HoursOfSaving = 0.5;
    /// <summary>In which a business earns its price back, where that is not known.</summary>
    private const int UsualHours = 48;
    /// <summary>In seconds.</summary>
    private const int ShortWork = 120;

    private readonly GoalChoice m_GoalChoice = new();

    private void OpenScreen()
    {
        // The screen opens also when a business fails to say what it is worth.
        m_View.Node.SetActive(true);
        m_View.UpdateBoost(RunningBoost);
        UpdateAlerts();
        UpdateView();
        m_View.Sort(ByUrgency);
        m_View.AfterOpen();
    }

    private void UpdateView()
    {
        if (!m_View.Alive()) return;
        m_View.UpdateInterface(GetIncomePerHour(), Count, Capacity, RaidLock.IsIncomeLocked);
        UpdateWays();
        m_EventManager.TriggerEvent<StreetChangedSignal, StreetInfo>(StreetInfo);
    }

    /// <summary>The button to the next business. With all places taken, merging is what can still be done.</summary>
    private void UpdateWays() => m_View.ShowWays(CanOpenBusiness, CanMerge, CanMerge && IsMaxCount && IsMergeReady);
    private bool IsMergeReady => m_MergeAlertContainers.Exists(merger => merger.IsConditionMet());

    /// <summary>
    /// What is ready to collect, what else needs the hand of the player, the dearest first, for it may stand still; then what earns most.
    /// The saved order is that of the purchases.
    /// </summary>
    public IReadOnlyList<IBusiness> ByUrgency =>
    [
        .. m_Businesses
            .OrderByDescending(ReadyIn)
            .ThenByDescending(NeedsHand)
            .ThenByDescending(business => NeedsHand(business) ? business.GetCapitalization() : business.GetIncome())
    ];

    private bool NeedsHand(IBusiness business) =>
        business is IShownBusiness { Needs: not null } || m_AlertController.GetAvailableAlertCount(business) > 0;

    // ---- the street

    /// <summary>The dearest kinds have a house there, in the order in which they came.</summary>
    private IReadOnlyList<IGrouping<string, IBusiness>> StreetKinds
    {
        get
        {
            var kinds = m_Businesses.GroupBy(business => business.Category).ToArray();
            var dearest = kinds.OrderByDescending(kind => kind.Max(business => business.GetCapitalization())).Take(Street.Places).ToHashSet();
            return [.. kinds.Where(dearest.Contains)];
        }
    }

    private StreetInfo StreetInfo => new(
        [.. StreetKinds.Select(kind => kind.MaxBy(business => business.GetCapitalization())!.Picture).OfType<Sprite>()],
        CanOpenBusiness);

    // ---- what to save for

    private void ShowNext(NextBusinessPanel panel)
    {
        if (RaidLock.LockingRaid is { } raid) panel.Show(raid, LocalizeStub.Localize(NameLocalizationKey));
        else if (Ready is { } ready) panel.Show(ready, ReadyIn(ready));
        else if (m_Businesses.OfType<IShownBusiness>().FirstOrDefault(business => business.Needs != null && business.GetTotalIncome() <= 0) is { } idle)
            panel.Show(idle);
        // One that earns by itself, and has earned more than the goal costs, need only be set going again.
        else if (m_GoalChoice.Choose(Goals, m_SoftCurrencyController.Value, panel.Node.ActiveInHierarchy) is var goal
            && Resting.FirstOrDefault(business => business is not IProjectedIncomeBusiness && business.GetTotalIncome() > (goal?.Price ?? 0)) is { } still)
            panel.Show(still);
        else if (goal != null) panel.Show(goal);
        else if (Resting.FirstOrDefault() is { } resting) panel.Show(resting);
        else if (m_Businesses.OfType<IShownBusiness>().Where(business => business.UpgradeSecondsLeft <= ShortWork && IsFelt(business.GetIncome()))
            .MinBy(business => business.UpgradeSecondsLeft) is { } soon) panel.ShowWork(soon);
        else if (m_Dto.Businesses.Where(type => IsMissing(type) && IsFelt(type.Price / UsualHours)).MinBy(type => type.Price) is { } dream)
            panel.Show(GoalOf(dream, EventManagerWithContextClean.Trigger<StartCreateBusinessSignal>));
        else if (Upgrades.OrderByDescending(offer => offer.Upgrade.Income).FirstOrDefault() is ({ } largest, { } trifle)) panel.Show(GoalOf(largest, trifle));
        else panel.ShowNothing();
    }

    /// <summary>What the player earns in an hour of play.</summary>
    private BigInteger Pace => m_IncomeController.GetIncomePerHour() + m_ClickerController.TapIncomePerHour;

    /// <summary>What can be saved for, with the hours until it has earned its price back. Something new counts for more than it earns.</summary>
    private IEnumerable<(Goal Goal, double Hours)> Goals => m_GoalSources.Select(source => source.NextGoal).OfType<Goal>()
        .Where(goal => goal.Price * NearGoals <= Pace && goal.Price * Trifles >= Pace)
        .Select(goal => (goal, 0.0))
        .Concat(Upgrades.Where(offer => IsFelt(offer.Upgrade.Income))
            .Select(offer => (GoalOf(offer.Business, offer.Upgrade), offer.Upgrade.HoursToEarnBack + HoursToSave(offer.Upgrade.Price))))
        .Concat(NextTypes.Where(type => HoursToSave(type.Price) <= HoursOfSaving)
            .Select(type => (GoalOf(type, () => OpenCreateWindow(type)), HoursToEarnBackOf(type) / Novelty + HoursToSave(type.Price))));
    private double HoursToSave(BigInteger price) => (double)BigInteger.Max(0, price - m_SoftCurrencyController.Value) / (double)Pace;

    private Goal GoalOf(BusinessDto type, Action open) =>
        new(Houses.Of(type.Sprite, 0), LocalizeStub.Localize(type.DisplayName), FirstGainOf(type) ?? "", type.Price, open);
    private static Goal GoalOf(IShownBusiness business, UpgradeOffer upgrade) =>
        new(business.Picture, business.GetDisplayName(), upgrade.Gain, upgrade.Price, business.OpenNeeds) { IsUpgrade = true };

    /// <summary>Those that wait for the player. The one that has earned most comes first.</summary>
    private IEnumerable<IShownBusiness> Resting =>
        m_Businesses.OfType<IShownBusiness>().Where(business => business.Needs != null).OrderByDescending(business => business.GetTotalIncome());

    /// <summary>Where most waits to be collected by hand.</summary>
    private IShownBusiness? Ready => m_Businesses.OfType<IShownBusiness>()
        .Where(business => ReadyIn(business) > 0 && IsFelt(ReadyIn(business)))
        .MaxBy(ReadyIn);
    private static BigInteger ReadyIn(IBusiness business) => (business as IProjectedIncomeBusiness)?.GetProjectedIncome() ?? 0;

    /// <summary>The first to earn its price back comes first.</summary>
    private IEnumerable<(IShownBusiness Business, UpgradeOffer Upgrade)> Upgrades =>
        from business in m_Businesses.OfType<IShownBusiness>()
        where business.Raid == null
        let upgrade = business.NextUpgrade
        where upgrade != null
        orderby upgrade.HoursToEarnBack
        select (business, upgrade);

    /// <summary>At least a hundredth of what an hour brings. The quickest upgrade is often a trifle to the rich.</summary>
    private bool IsFelt(BigInteger sum) => sum * 100 >= GetIncomePerHour();

    /// <summary>Those that the player does not have yet, and would feel.</summary>
    private IEnumerable<BusinessDto> NextTypes =>
        ForSale.Where(type => CanOpenBusiness && IsMissing(type) && IsFelt(FirstIncomeOf(type) ?? type.Price / UsualHours));
    private double HoursToEarnBackOf(BusinessDto type) => FirstIncomeOf(type) is { } income ? (double)type.Price / Math.Max(1, (double)income) : UsualHours;
    private bool IsMissing(BusinessDto type) => !m_Businesses.Exists(business => business.GetData().GetCompanyType() == type.Name);

    private IEnumerable<BusinessDto> ForSale => m_CategoriesDto.Categories.Where(category => !category.IsHidden).SelectMany(category => TypesOf(category.Name));

    /// <summary>Of the companies that the player can pay for.</summary>
    private BusinessDto? DearestAffordable => ForSale.Where(type => m_SoftCurrencyController.IsEnough(type.Price)).MaxBy(type => type.Price);

    /// <summary>With all places taken: what would be worth more than the least of the businesses. Nobody has to sell while a merger makes room.</summary>
    public BusinessDto? WorthAPlace =>
        IsMaxCount && !IsMergeReady && DearestAffordable is { } type && m_Businesses.Exists(business => business.GetCapitalization() < type.Price)
            ? type
            : null;

    public double HoursToEarnBack => Math.Min(
        Upgrades.Select(offer => offer.Upgrade.HoursToEarnBack).FirstOrDefault(double.PositiveInfinity),
        NextTypes.Where(type => FirstIncomeOf(type) != null).Select(HoursToEarnBackOf).DefaultIfEmpty(double.PositiveInfinity).Min());

    /// <summary>Each kind's configuration is read once for it.</summary>
    private readonly Dictionary<string, BigInteger?> m_FirstIncomes = [];

    private BigInteger? FirstIncomeOf(BusinessDto type) => m_FirstIncomes.TryGetValue(type.Name, out var known)
        ? known
        : m_FirstIncomes[type.Name] = KindOf(type)?.GetFirstIncome(type.Name, m_ConfigLoader);
    private string? FirstGainOf(BusinessDto type) => FirstIncomeOf(type) is { } income ? KindOf(type)!.TellFirstIncome(income) : null;
    private IKnownIncomeBusiness? KindOf(BusinessDto type) => m_BusinessesCreator.Create(type.Category) as IKnownIncomeBusiness;

    // ---- the way to a new one

    private void OpenCategories()
    {
        if (!CanMerge) return;
        UpdateAlerts();
        m_CategoriesWindow.SetTier(IsMaxCount ? BusinessCategoriesWindow.MergeTier
            : DearestAffordable is { } type ? GetCategoryDto(type.Category).Object!.Tier : CurrentTier);
        m_CategoriesWindow.Open(() => m_CategoriesWindow.SetMaxBusinessState(IsMaxCount));
    }

    private void OpenCategory(BusinessCategoryDto category)
    {
        var types = TypesOf(category.Name).ToArray();
        if (types.Length == 0) return;
        if (types.Length == 1)
        {
            OpenCreateWindow(types[0]);
            return;
        }
        MarkAsSeen(category.Name);
        m_TypesWindow.UpdateInterface(types);
        m_TypesWindow.Open();
    }

    private void OpenCreateWindow(BusinessDto type)
    {
        MarkAsSeen(type.Category);
        m_CreateWindow.UpdateInterface(type, FirstGainOf(type));
        m_CreateWindow.Clear();
        m_CreateWindow.Open();
    }

    // ---- one business

    private void OpenInfo(IBusiness business) => m_InfoWindow.Open(() => m_InfoWindow.UpdateInterface(business));

    private void StartRename(IBusiness business)
    {
        m_RenameWindow.UpdateInterface(business);
        m_RenameWindow.Open();
    }

    private void Rename(BusinessRenameInfo info)
    {
        m_BusinessRenameController.RemoveUsedName(info.PrevName);
        m_BusinessRenameController.AddUsedName(info.NewName);
        info.Business.SetName(info.NewName);
        m_InfoWindow.UpdateInterface();
        m_RenameWindow.Close();
    }

    private void AskToSell(ConfirmPopupInfo info)
    {
        m_CloseBusinessConfirmPopup.Init(info);
        m_CloseBusinessConfirmPopup.Open();
    }
}

namespace App.Core.Businesses;

/// <summary>The screen of the businesses, their street, and the windows that lead to a new one.</summary>
public sealed partial class BusinessesController
{
    /// <summary>For so long a hand knows at which size of business it looked.</summary>
    private const double SecondsToForgetTier = 600;
    /// <summary>For so long it knows how far the list was scrolled. Later it expects the first one on top.</summary>
    private const double SecondsToForgetPlace = 5;

    private double m_LeftAt = double.MinValue, m_CategoriesSeenAt = double.MinValue;

    /// <summary>From when all buttons there have their colours.</summary>
    public bool IsListSeen { get; private set; }

    private void OpenScreen()
    {
        // The screen opens also when a business fails to say what it is worth.
        m_View.Node.SetActive(true);
        m_View.UpdateBoost(RunningBoost);
        ColourList();
        UpdateView();
        if (Runtime.RealSinceStart > m_LeftAt + SecondsToForgetPlace) m_View.AfterOpen();
    }

    /// <summary>For whoever comes to it, also back to a game that was minimised.</summary>
    private void ColourList()
    {
        UpdateAlerts();
        IsListSeen = IsWindowActive;
    }

    private void CloseScreen()
    {
        IsListSeen = false;
        m_LeftAt = Runtime.RealSinceStart;
        m_View.Node.SetActive(false);
    }

    private void UpdateView()
    {
        if (!m_View.Alive()) return;
        m_View.UpdateInterface(GetIncomePerHour(), Count, Capacity, RaidLock.IsIncomeLocked);
        UpdateWays();
        m_EventManager.TriggerEvent<StreetChangedSignal, StreetInfo>(StreetInfo);
    }

    /// <summary>The button to the next business. With all places taken, merging is what can still be done.</summary>
    private void UpdateWays() => m_View.ShowWays(CanOpenBusiness, CanMerge, CanOpenBusiness ? Affordable.Any(IsMissing) : CanMerge && IsMergeReady);
    private bool IsMergeReady => m_MergeAlertContainers.Exists(merger => merger.IsConditionMet());

    // ---- the street

    /// <summary>In the order in which they came.</summary>
    private IEnumerable<IGrouping<object, IBusiness>> StreetHouses => m_Businesses
        .GroupBy<IBusiness, object>(business => m_Businesses.Count <= Street.Places ? business : (business.Category, business.Size.Object))
        .Take(Street.Places);

    private StreetInfo StreetInfo => new([.. StreetHouses.Select(ShowInStreet)], CanOpenBusiness);

    private static StreetHouse ShowInStreet(IGrouping<object, IBusiness> house)
    {
        var best = house.MaxBy(business => business.GetCapitalization())!;
        return new(best.Picture, house.Count(), () => (best as IShownBusiness)?.OpenNeeds());
    }

    // ---- the way to a new one

    private void OpenCategories()
    {
        // Where the hand left it: what stands under a finger is what stood there before.
        if (IsMaxCount) m_CategoriesWindow.SetTier(BusinessCategoriesWindow.MergeTier);
        else if (m_CategoriesWindow.Tier == BusinessCategoriesWindow.MergeTier || Runtime.RealSinceStart > m_CategoriesSeenAt + SecondsToForgetTier)
            m_CategoriesWindow.SetTier(DearestAffordable is { } type ? TierOf(type) : CurrentTier);
        // Nothing can be paid there, but elsewhere.
        else if (DearestAffordable is { } dearest && !Affordable.Any(type => TierOf(type) == m_CategoriesWindow.Tier))
            m_CategoriesWindow.SetTier(TierOf(dearest));
        ShowCategories();
    }

    private int TierOf(BusinessDto type) => GetCategoryDto(type.Category).Object!.Tier;

    /// <summary>Where that one is.</summary>
    public void OpenStreet(int tier)
    {
        m_CategoriesWindow.SetTier(tier);
        ShowCategories();
    }

    private void ShowCategories()
    {
        if (!CanMerge) return;
        UpdateAlerts();
        m_CategoriesSeenAt = Runtime.RealSinceStart;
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
        m_TypesWindow.UpdateInterface(types, GainOf);
        m_TypesWindow.Open();
    }

    private void OpenCreateWindow(BusinessDto type)
    {
        MarkAsSeen(type.Category);
        m_CreateWindow.UpdateInterface(type, GainOf(type), LaterGainOf(type));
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

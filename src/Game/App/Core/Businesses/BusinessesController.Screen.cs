namespace App.Core.Businesses;

/// <summary>The screen of the businesses, their street, and the windows that lead to a new one.</summary>
public sealed partial class BusinessesController
{
    /// <summary>For so long it knows how far the list was scrolled. Later it expects the first one on top.</summary>
    private const double SecondsToForgetPlace = 5;

    private double m_LeftAt = double.MinValue;

    private void OpenScreen()
    {
        // The screen opens also when a business fails to say what it is worth.
        m_View.Node.SetActive(true);
        m_View.UpdateBoost(RunningBoost);
        UpdateAlerts();
        UpdateView();
        if (Runtime.RealSinceStart > m_LeftAt + SecondsToForgetPlace) m_View.AfterOpen();
    }

    private void CloseScreen()
    {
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
    private void UpdateWays() => m_View.ShowWays(CanOpenBusiness, CanMerge, isWorthALook: true);

    // ---- the street

    /// <summary>In the order in which they came.</summary>
    private IEnumerable<IGrouping<object, IBusiness>> StreetHouses => m_Businesses
        .GroupBy<IBusiness, object>(business => m_Businesses.Count <= Street.Places ? business : (business.Category, business.Size.Object))
        .Take(Street.Places);

    private StreetInfo StreetInfo => new([.. StreetHouses.Select(ShowInStreet)], CanOpenBusiness);

    private static StreetHouse ShowInStreet(IGrouping<object, IBusiness> house)
    {
        var best = house.MaxBy(business => business.GetCapitalization())!;
        return new(best.Picture, house.Count());
    }

    // ---- the way to a new one

    private void OpenCategories()
    {
        if (!CanMerge) return;
        m_CategoriesWindow.SetTier(IsMaxCount ? BusinessCategoriesWindow.MergeTier : CurrentTier);
        UpdateAlerts();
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
        m_CreateWindow.UpdateInterface(type);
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

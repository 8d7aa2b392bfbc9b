namespace App.Core.Businesses;

/// <summary>The screen of the businesses, their street, and the windows that lead to a new one.</summary>
public sealed partial class BusinessesController
{
    private void OpenScreen()
    {
        UpdateAlerts();
        UpdateView();
        m_View.UpdateBoost(RunningBoost);
        m_View.Node.SetActive(true);
        m_View.AfterOpen();
    }

    private void CloseScreen() => m_View.Node.SetActive(false);

    private void UpdateView()
    {
        if (!m_View.Alive()) return;
        m_View.UpdateInterface(GetIncomePerHour(), Count, Capacity, RaidLock.IsIncomeLocked);
        ShowStreet();
    }

    /// <summary>The best house of each company type, in the order in which they came.</summary>
    private void ShowStreet() => m_EventManager.TriggerEvent<StreetChangedSignal, IReadOnlyList<Sprite>>(
        [.. m_Businesses.GroupBy(business => business.GetData().GetCompanyType())
            .Select(type => type.MaxBy(business => business.GetCapitalization())!.Picture).OfType<Sprite>()]);

    // ---- the way to a new one

    private void OpenCategories()
    {
        UpdateAlerts();
        m_CategoriesWindow.SetTier(IsMaxCount ? BusinessCategoriesWindow.MergeTier : CurrentTier);
        m_CategoriesWindow.Open(() => m_CategoriesWindow.SetMaxBusinessState(IsMaxCount));
    }

    private void OpenCategory(BusinessCategoryDto category)
    {
        var types = TypesOf(category.Name).ToArray();
        if (types.Length == 0) return;
        MarkAsSeen(category.Name);
        if (types.Length == 1)
        {
            OpenCreateWindow(types[0]);
            return;
        }
        m_TypesWindow.UpdateInterface(types);
        m_TypesWindow.Open();
    }

    private void OpenCreateWindow(BusinessDto type)
    {
        m_CreateWindow.UpdateInterface(type, Describe(type));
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

using App.Core.Alerts;
using App.Core.UI;
using Common.Analytics;
using Common.Analytics.AttributionEvents;

namespace App.Core.Businesses;

/// <summary>Buying and selling.</summary>
public sealed partial class BusinessesController
{
    private void Buy(CreateBusinessInfo info)
    {
        var type = info.Business;
        // The business first: nobody pays for one that cannot be made.
        if (m_BusinessesCreator.Create(type.Category) is not { } business)
        {
            Log.Error(null, $"[Businesses Controller] Create business [{type.Name}] fail.");
            return;
        }
        if (!m_SoftCurrencyController.IsEnough(type.Price)) return;
        m_WindowsManager.CloseAll();
        if (!m_SoftCurrencyController.Spend(type.Price)) return;
        try { Open(business, info); }
        catch (Exception e)
        {
            Log.Exception(null, e, $"[Businesses Controller] Create business [{type.Name}] fail. The money is given back.");
            m_Businesses.Remove(business);
            business.Dispose();
            m_SoftCurrencyController.Add(type.Price);
            UpdateView();
            return;
        }
        UpdateView();
        m_View.ShowNewest(isGreat: MergeBusinessUtility.IsMergeBusiness(business));
        if (business is IBusinessAvailableAlertHandler handler) m_AlertController.AddAvailableAlertHandler(handler);

        m_EventManager.TriggerEvent<BusinessBoughtSignal, IBusiness>(business);
        if (MergeBusinessUtility.IsMergeBusiness(business)) m_AnalyticsEventsBusiness.SendMergeBuy(business.Category, business.Size.Object ?? "");
        else
        {
            if (business.Size.IsExist) m_AnalyticsEventsBusiness.SendBusinessBuy(business.Category, business.Size.Object);
            else m_AnalyticsEventsBusiness.SendBusinessBuy(business.Category);
            m_AttributionEventsController.TrySendEvent(AttributionEventsConstants.BankFirstTimePurchase);
        }
        ShowInterstitial(business.Category, AnalyticsInfo.BuyBusiness);
    }

    private void Open(IBusiness business, CreateBusinessInfo info)
    {
        business.CreateData(info.Business.Name, info.Name);
        business.Init(m_Container);
        business.SetActivePanel(true);
        m_Businesses.Add(business);
        m_BusinessRenameController.AddUsedName(business.GetDisplayName());
        if (RunningBoost is { } boost) business.AddBoost(boost);
        business.SetRaidInfo(RaidLock.LockingRaid);
    }

    private void Sell(CloseBusinessInfo info)
    {
        // A video may end after the business was sold already.
        if (!m_Businesses.Contains(info.Business)) return;
        var refund = info.Business.GetCapitalization() * info.Percent / 100;
        Remove(info.Business);
        Celebration.Sale(m_CloseBusinessConfirmPopup.Node, () => m_SoftCurrencyController.Add(refund));
        UpdateView();
        m_WindowsManager.CloseAll();
        if (!info.WithAds) ShowInterstitial(info.Business.Category, AnalyticsInfo.SellBusiness);
    }

    /// <summary>Used up by a merge, with all that is in it. False when it is not the player's.</summary>
    public bool CloseBusinessWithoutNotify(IBusiness business)
    {
        if (!m_Businesses.Contains(business)) return false;
        Remove(business);
        UpdateView();
        return true;
    }

    private void Remove(IBusiness business)
    {
        if (business is IBusinessAvailableAlertHandler handler) m_AlertController.RemoveAvailableAlertHandler(handler);
        business.SetActivePanel(false);
        m_Businesses.Remove(business);
        m_BusinessRenameController.RemoveUsedName(business.GetDisplayName());
        Try(business, business.Dispose);
    }

    public void IncreaseCapacity(int addedCapacity)
    {
        m_Data.AddedCapacity += addedCapacity;
        UpdateView();
    }

    private void ShowInterstitial(string category, string reason) =>
        m_InterstitialController.ShowInterstitial(AnalyticsInfo.GetPlace(category), reason);
}

using System.Numerics;
using App.Core.Alerts;
using App.Core.Income;
using Common.Analytics;
using Common.Analytics.AttributionEvents;

namespace App.Core.Businesses;

/// <summary>Buying and selling.</summary>
public sealed partial class BusinessesController
{
    /// <summary>A further one of a kind is dear, and easily taken for the first of another. Nobody is asked about what was saved for.</summary>
    private void AskOrBuy(CreateBusinessInfo info)
    {
        var type = info.Business;
        if (!m_CreateWindow.IsActive) Buy(info);
        else if (IsMaxCount && Least is { } least && ForSale.Contains(type))
        {
            m_CreateWindow.AskAgain();
            AskToSell(new ConfirmPopupInfo(() => Replace(least, info), m_CloseBusinessConfirmPopup.Close, null,
                TranslationManager.Format("business/make_room", "business", least.GetDisplayName(), GainText.PerHour(least.GetIncome()))));
        }
        else if (type.CountOwned() > 0 && IsMuch(type.Price) && m_GoalChoice.Name != NameOfNext(type))
        {
            m_CreateWindow.AskAgain();
            AskToBuy(TranslationManager.Format("business/one_more", "business", LocalizeStub.Localize(type.DisplayName)), type.Price, () => Buy(info));
        }
        else Buy(info);
    }

    /// <summary>While the player reads the question, the money may have gone elsewhere.</summary>
    private void Replace(IBusiness least, CreateBusinessInfo info)
    {
        if (!m_SoftCurrencyController.IsEnough(info.Business.Price))
        {
            m_CloseBusinessConfirmPopup.Close();
            return;
        }
        Sell(new CloseBusinessInfo(m_Dto.Common.SellPercent, least, WithAds: false));
        Buy(info);
    }

    /// <summary>It takes most of the money, and a quarter of an hour does not bring it back.</summary>
    public bool IsMuch(BigInteger price) => price > 0 && 2 * price > m_SoftCurrencyController.Value && 4 * price > GetIncomePerHour();

    /// <summary>
    /// Buys `what`, but if that is much the player first reads how much; where nobody expects a price, already of a quarter of the money,
    /// unless five minutes bring it back.
    /// </summary>
    public void AskToBuy(string what, BigInteger price, Action buy, bool isUnexpected = false)
    {
        if (!IsMuch(price) && !(isUnexpected && 4 * price > m_SoftCurrencyController.Value && 12 * price > GetIncomePerHour()))
        {
            buy();
            return;
        }
        var text = TranslationManager.Format("business/takes", "business", Money.FormatWithStrip(price), Money.FormatWithStrip(m_SoftCurrencyController.Value));
        m_PurchasePopup.Init(new ConfirmPopupInfo(() =>
        {
            m_PurchasePopup.Close();
            // While the player read the question, the money may have gone elsewhere.
            if (m_SoftCurrencyController.IsEnough(price)) buy();
        }, m_PurchasePopup.Close, null, $"{what}\n{text}"));
        m_PurchasePopup.Open();
    }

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
        // Also from the income screen.
        MarkAsSeen(type.Category);
        var isBoughtByHand = m_CreateWindow.IsActive;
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
        FindBestUpgrade();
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
        // One more of a kind changes no street.
        var isHidden = !IsWindowActive && type.CountOwned() > 1;
        var wantsHands = business is not (LevelledBusiness or StagedBusiness);
        if (isBoughtByHand && (isHidden || wantsHands)) (business as IShownBusiness)?.OpenNeeds();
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
        m_SoftCurrencyController.Add(refund);
        UpdateView();
        m_WindowsManager.CloseAll();
        if (!info.WithAds) ShowInterstitial(info.Business.Category, AnalyticsInfo.SellBusiness);
    }

    /// <summary>Used up by a merge. What was ready to be collected there is paid, materials are paid back. False when it is not the player's.</summary>
    public bool CloseBusinessWithoutNotify(IBusiness business)
    {
        if (!m_Businesses.Contains(business)) return false;
        var (ready, materials) = (ReadyIn(business), (business as IProjectedIncomeBusiness)?.GetMaterials() ?? 0);
        Remove(business);
        m_SoftCurrencyController.Add(ready + materials);
        RecordIncome(ready);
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

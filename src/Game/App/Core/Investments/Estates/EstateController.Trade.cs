using App.Core.UI;
using Common.Analytics;
using Common.Analytics.AttributionEvents;

namespace App.Core.Investments.Estates;

/// <summary>Buying, selling and building. Each deal looks again whether it is still to be done.</summary>
public sealed partial class EstateController
{
    private void BuyEstate(string id)
    {
        if (Find(id) is not { IsOwned: false } estate || !m_SoftCurrencyController.Spend(estate.Price)) return;
        m_Data.MoneySpent += estate.Price;
        SetOwned(estate, true);
        m_AttributionEventsController.TrySendEvent(AttributionEventsConstants.TargetEstatesBuyValue, m_Data.MoneySpent / 100);
        m_BuyWindow.Close();
        m_EstatesWindow.Celebrate(estate);
        ShowInterstitial(AnalyticsInfo.BuyEstate);
    }

    private void SellEstate(string id)
    {
        if (m_Estates.GetValueOrDefault(id) is not { IsOwned: true } estate) return;
        SetOwned(estate, false);
        Celebration.Sale(m_SellWindow.Node, () => m_SoftCurrencyController.Add(estate.SellPrice));
        m_SellWindow.Close();
        ShowInterstitial(AnalyticsInfo.SellEstate);
    }

    private void SetOwned(EstateInfo estate, bool isOwned)
    {
        if (SavedOf(estate.Estate.Id) is not { } saved) m_Data.Estates.Add(saved = new EstateData(estate.Estate.Id));
        estate.IsOwned = saved.IsPurchased = isOwned;
        m_View.UpdatePanel(m_Countries[estate.Country.Name]);
        OnEstateChanged(estate);
    }

    private void BuyUpgrade(EstateBuyUpgradeInfo info)
    {
        if (Find(info.EstateId) is not { IsOwned: true } estate
            || estate.Upgrades.FirstOrDefault(upgrade => upgrade.Upgrade.Id == info.UpgradeId) is not { IsPurchased: false } upgrade
            || !m_SoftCurrencyController.Spend(upgrade.Price)) return;
        upgrade.IsPurchased = true;
        SavedOf(info.EstateId)!.Upgrades.Add(info.UpgradeId);
        m_SellWindow.UpdateInterface(estate);
        OnEstateChanged(estate);
        m_SellWindow.Celebrate();
        ShowInterstitial(AnalyticsInfo.UpgradeEstate);
    }

    private void OnEstateChanged(EstateInfo estate)
    {
        UpdateIncome();
        m_EstatesWindow.UpdateInterface(m_Countries[estate.Country.Name].Estates);
    }

    private void ShowInterstitial(string reason) =>
        m_InterstitialController.ShowInterstitial(AnalyticsInfo.InvestmentsPlace, reason);
}

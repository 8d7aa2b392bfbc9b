using System.Numerics;
using App.Core.Raid.Signal;
using Common.Analytics;

namespace App.Core.Raid;

/// <summary>Insurance: each one holds off a raid. The last one that is missing is not for sale.</summary>
public sealed partial class RaidController
{
    private static readonly BigInteger s_lowestInsurancePrice = 30_000_00;

    /// <summary>The price is set at the start and when the game is seen again: it does not move while the player looks.</summary>
    public BigInteger InsurancePrice { get; private set; }

    private void UpdateInsurancePrice()
    {
        var price = m_IncomeController.GetIncomePerHour() * 5 / 100 + m_SoftCurrencyController.Value / 200;
        m_View.SetInsurancePrice(InsurancePrice = BigInteger.Max(price, s_lowestInsurancePrice));
    }

    private void BuyInsurance()
    {
        if (m_SoftCurrencyController.Spend(InsurancePrice, withoutNotify: true)) m_InsuranceCurrencyController.Add(1);
    }

    private void AddInsuranceForAd() => m_Shortcut.Take(
        AnalyticsInfo.RaidPlace,
        "insurance",
        new(AssetCatalog.Picture("shield"), TranslationManager.TranslateRaw("raid/insurance", "raid")),
        () => m_InsuranceCurrencyController.Add(1));

    private void ShowInsurance()
    {
        m_View.ShowInsurance(m_InsuranceCurrencyController.Info, m_InsuranceCurrencyController.InfinityEndDate);
        if (m_View.IsActive) m_EventManager.TriggerEvent<CheckToShowInsuranceOfferSignal>();
    }
}

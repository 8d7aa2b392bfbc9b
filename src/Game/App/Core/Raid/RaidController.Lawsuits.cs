using App.Core.Alerts;
using Common.Advertisement;
using Common.Analytics;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>Lawsuits: each attack costs one. Every day at the same hour they are full again, and some more can be claimed.</summary>
public sealed partial class RaidController : IRaidNotificationScheduler
{
    private const int RestoreHour = 16;
    private const int ShopPage = 1;

    public Result<long> GetNextRestoreDate()
    {
        var lawsuits = m_LawsuitCurrencyController.GetValue();
        return IsFeatureEnabledAndActive() && lawsuits.Value < lawsuits.MaxValue && m_Data.NextRestoreDate != 0 ? new(m_Data.NextRestoreDate, true) : default;
    }

    private static long NextRestore
    {
        get
        {
            var now = TimeMaster.UtcNow;
            return new DateTimeOffset(now.Date.AddDays(now.Hour >= RestoreHour ? 1 : 0).AddHours(RestoreHour), TimeSpan.Zero).ToUnixTimeSeconds();
        }
    }

    private void CheckRestore()
    {
        if (TimeMaster.UnixNow < m_Data.NextRestoreDate) return;
        if (m_Data.NextRestoreDate != 0) m_LawsuitCurrencyController.Restore();
        m_Data.NextRestoreDate = NextRestore;
        m_Data.ClaimedLawsuit = 0;
        m_Data.MainWindowAlertShown = m_Data.ShopAlertShown = false;
        ShowClaims();
    }

    private void ShowClaims()
    {
        m_ShopController.LawsuitClaimPanel.SetClaimCount(m_Data.ClaimedLawsuit);
        m_RestoreView.SetClaimCount(m_Data.ClaimedLawsuit);
        ShowRestoreTime();
        m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
    }

    private void ShowRestoreTime()
    {
        var left = m_Data.NextRestoreDate - TimeMaster.UnixNow;
        // What costs a wait is offered once nothing is free.
        m_ShopController.LawsuitClaimPanel.Node.SetActive(
            m_Data.ClaimedLawsuit < LawsuitRestoreView.MaxClaims && !m_ProductsController.IsAnyFree("LawsuitCurrency"));
        m_RestoreView.UpdateTimer(left);
        m_View.ShowRestore(left, m_Data.ClaimedLawsuit < LawsuitRestoreView.MaxClaims || m_ProductsController.IsAnyThere("LawsuitCurrency"));
    }

    private static Prize LawsuitPrize => new(AssetCatalog.Picture("raid-mask"), TranslationManager.Format("raid/get_sued", "raid", 1));

    private void ClaimLawsuit() => m_Shortcut.Take(AnalyticsInfo.RaidPlace, "lawsuit", LawsuitPrize, () =>
    {
        m_LawsuitCurrencyController.Add(1, skipMaxValue: true);
        m_Data.ClaimedLawsuit++;
        ShowClaims();
        m_RestoreView.Close();
    });

    private void OpenRestoreView() => m_RestoreView.Open(() => m_RestoreView.ShowShop(
        m_ProductsController.IsAnyThere("LawsuitCurrency"),
        RaidPack.FreeIn(RaidPack.Lawsuits, m_ProductsController)));

    private void OpenRaidShop() => m_ShopController.OpenShop(ShopPage, null);

    /// <summary>The player was there, whichever way led there: its mark has done its work.</summary>
    private void SeeShop()
    {
        m_Data.ShopAlertShown = true;
        m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
    }

    // ---- striking back

    private void Attack()
    {
        if (TrySue())
            m_RaidCoreController.StartRaid(new EnemyPlayerInfo
            {
                Name = m_Names.Next(m_Data.UsedNames),
                HasInsurance = m_Random.NextDouble() * 100 < m_Config!.EnemyInsuranceChance
            });
    }

    private void AskForRevenge(RaidInfo raid) => m_ConfirmPanel.Open(() => m_ConfirmPanel.Ask(raid, () => TakeRevenge(raid)));

    private void TakeRevenge(RaidInfo raid)
    {
        if (raid.WasRevenge || !TrySue()) return;
        raid.WasRevenge = true;
        ShowRaids();
        m_RaidCoreController.StartRaid(raid.Enemy, raid.Cost);
    }

    /// <summary>Takes the lawsuit for a heist, unless the heist cannot begin.</summary>
    private bool TrySue()
    {
        if (!m_RaidCoreController.CanStart) return false;
        if (m_LawsuitCurrencyController.Spend(1)) return true;
        OpenRestoreView();
        return false;
    }
}

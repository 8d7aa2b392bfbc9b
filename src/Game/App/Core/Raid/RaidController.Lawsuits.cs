using App.Core.Alerts;
using App.Core.InfoScreen;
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
        m_Data.ShopAlertShown = false;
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
        m_ShopController.LawsuitClaimPanel.UpdateTimer(left);
        m_RestoreView.UpdateTimer(left);
        m_View.ShowRestore(left, m_RaidCoreController.HasSmallPrizes ? m_RaidCoreController.PrizesGrowFrom : null);
    }

    private static Prize LawsuitPrize => new(AssetCatalog.Picture("raid-mask"), TranslationManager.Format("raid/get_sued", "raid", 1));

    private void ClaimLawsuit() => m_Shortcut.Take(AnalyticsInfo.RaidPlace, "lawsuit", LawsuitPrize, () =>
    {
        m_LawsuitCurrencyController.Add(1, skipMaxValue: true);
        m_Data.ClaimedLawsuit++;
        ShowClaims();
    });

    private void OpenRaidShop() => m_ShopController.OpenShop(ShopPage, () =>
    {
        m_Data.ShopAlertShown = true;
        m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
    });

    // ---- striking back

    private void Attack()
    {
        if (!m_RaidCoreController.CanStart) return;
        if (!m_LawsuitCurrencyController.Spend(1))
        {
            m_EventManager.TriggerEvent<OpenLawsuitRestoreSignal>();
            return;
        }
        StartRaid(new EnemyPlayerInfo
        {
            Name = m_Names.Next(m_Data.UsedNames),
            HasInsurance = m_Random.NextDouble() * 100 < m_Config!.EnemyInsuranceChance
        });
    }

    private void AskForRevenge(RaidInfo raid)
    {
        var panel = m_View.ConfirmPanelView;
        panel.Open(raid.Enemy.Name, () =>
        {
            panel.Hide();
            TakeRevenge(raid);
        }, panel.Hide);
    }

    private void TakeRevenge(RaidInfo raid)
    {
        if (raid.WasRevenge || !m_RaidCoreController.CanStart || !m_LawsuitCurrencyController.Spend(1)) return;
        raid.WasRevenge = true;
        ShowRaids();
        StartRaid(raid.Enemy);
    }

    /// <summary>Returns what a heist cost: the lawsuit, and the revenge.</summary>
    private void GiveBack(EnemyPlayerInfo enemy)
    {
        m_LawsuitCurrencyController.Add(1, skipMaxValue: true);
        if (m_Data.Raids.Find(raid => raid.Enemy == enemy) is { } raid) raid.WasRevenge = false;
    }

    /// <summary>The first heist explains itself.</summary>
    private void StartRaid(EnemyPlayerInfo enemy)
    {
        m_RaidCoreController.StartRaid(enemy);
        if (m_Data.CoreInfoWindowWasShown) return;
        m_Data.CoreInfoWindowWasShown = true;
        m_EventManager.TriggerEvent<ShowInfoScreenSignal, string>("RaidsAttack");
    }
}

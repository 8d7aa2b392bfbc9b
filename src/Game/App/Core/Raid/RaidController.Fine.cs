using Common.Sound;

namespace App.Core.Raid;

/// <summary>Fines: paid in full, or halved for a ticket or a break.</summary>
public sealed partial class RaidController
{
    private IRaidEntity? EntityOf(RaidInfo raid) => m_Entities.Find(entity => entity.Key == raid.LockedEntityKey);

    private void RestoreLockOf(IRaidEntity entity)
    {
        var raid = m_Data.Raids.Find(raid => raid.LockedEntityKey == entity.Key && !raid.IsSettled);
        if (raid != null) entity.RaidLock.Lock(raid);
        // Without a raid there is no fine that could open the lock.
        else entity.RaidLock.Unlock();
    }

    private void OpenPaidWindow(RaidAnalyticInfo wish) => m_PaidWindow.Open(() => m_PaidWindow.UpdateInterface(wish));

    private void PayFine(RaidInfo raid)
    {
        if (raid.IsSettled || !m_SoftCurrencyController.Spend(raid.FineToPay, withoutNotify: true)) return;
        raid.IsFinePaid = true;
        m_Data.Loss += raid.FineToPay;
        m_EventManager.TriggerEvent<PlaySoundSignal, string>("sound_coins");
        m_PaidWindow.Leave();
        if (EntityOf(raid) is { } entity) RestoreLockOf(entity);
        ShowRaids();
    }

    private void TakeDiscount(RaidAnalyticInfo wish)
    {
        var raid = wish.RaidInfo;
        if (raid.HasDiscount || raid.IsSettled) return;
        m_Shortcut.Take(wish.Place, wish.Reason, new(AssetCatalog.Picture("gavel"), TranslationManager.Format("raid/reward_discount", "raid", 50)), () =>
        {
            raid.HasDiscount = true;
            m_PaidWindow.UpdateInterface(wish);
            EntityOf(raid)?.RaidLock.Lock(raid);
            ShowRaids();
        });
    }
}

using System.Numerics;
using App.Core.Alerts;
using App.Core.TopPush;

namespace App.Core.Raid;

/// <summary>
/// What a raid on the player does: insurance holds it off, or it takes cash and marks a kind of income, which stops when the fine is not paid in time.
/// </summary>
public sealed partial class RaidController
{
    private const int MaxHistory = 15;
    private const int MinPercentTaken = 10, MaxPercentTaken = 15;
    /// <summary>Base of the fine for an income that loses money.</summary>
    private static readonly BigInteger s_fineBaseOfLoss = 30_178_156;

    private void OnRaid(RaidInfo raid)
    {
        ShowBanner(raid);
        var isHeldOff = m_InsuranceCurrencyController.IsInfinity;
        if (isHeldOff) (raid.WasInsurance, raid.SpendInsurance) = (true, false);
        else if (isHeldOff = m_InsuranceCurrencyController.Spend(1)) (raid.WasInsurance, raid.SpendInsurance) = (true, true);
        // A raid that finds nothing to lock does no harm: it is settled as planned.
        else if (Lock(raid)) (raid.WasInsurance, raid.SpendInsurance) = (false, false);
        if (isHeldOff || !raid.WasInsurance) Settle(raid);
        AddToHistory(raid);
        ShowRaids();
        if (isHeldOff) return;
        m_Data.MainWindowAlertShown = false;
        m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
    }

    /// <summary>Raids while nobody played went as they had been planned.</summary>
    private void OnMissedRaids(List<RaidInfo> raids)
    {
        foreach (var raid in raids)
        {
            if (raid.SpendInsurance) m_InsuranceCurrencyController.Spend(1);
            if (!raid.WasInsurance) Lock(raid);
            Settle(raid);
            AddToHistory(raid);
        }
        ShowRaids();
    }

    private void ShowBanner(RaidInfo raid) => m_EventManager.TriggerEvent<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig(
        TranslationManager.TranslateRaw("raid/head", "raid"),
        TranslationManager.TranslateRaw("raid/attacked", "raid"),
        RivalFace.Of(raid.Enemy.Name), OpenRaidView, ShowCheckmark: false).SetDescriptionColor(SkiaSharp.SKColors.White));

    private void Settle(RaidInfo raid)
    {
        if (raid.WasInsurance) m_AnalyticsEventsRaid.SendBotAttack(true, "", "0", "0");
        else
            m_AnalyticsEventsRaid.SendBotAttack(false, raid.GetAnalyticEntityKey(),
                m_AnalyticsFormatter.FormatForAnalytic(raid.Fine),
                m_AnalyticsFormatter.FormatForAnalytic(TakeCash()));
    }

    /// <summary>Open fines come last: the window shows the history from its end.</summary>
    private void AddToHistory(RaidInfo raid)
    {
        m_Data.Raids.Add(raid);
        m_Data.Raids = [.. m_Data.Raids.OrderBy(known => !known.IsSettled).TakeLast(MaxHistory)];
    }

    /// <summary>Who is in debt has nothing to take.</summary>
    private BigInteger TakeCash()
    {
        var loss = BigInteger.Max(0, m_SoftCurrencyController.Value) * m_Random.Next(MinPercentTaken, MaxPercentTaken + 1) / 100;
        m_SoftCurrencyController.Spend(loss, withoutNotify: true);
        m_Data.Loss += loss;
        return loss;
    }

    /// <summary>Marks one of the incomes that can be raided, by chance.</summary>
    private bool Lock(RaidInfo raid)
    {
        var ready = m_Entities.FindAll(entity => entity.RaidLock.IsReadyToLock);
        if (ready.Count == 0) return false;
        var entity = ready[m_Random.Next(ready.Count)];
        raid.Fine = GetFine();
        (raid.LockedEntityKey, raid.EntityNameLocalizationKey) = (entity.Key, entity.NameLocalizationKey);
        raid.IncomeLockDate = raid.RaidDate + m_Config!.WaitLockIncomeDuration;
        entity.RaidLock.Lock(raid);
        return true;
    }

    /// <summary>A share of all that can be raided.</summary>
    private BigInteger GetFine()
    {
        var income = m_Entities.Select(entity => entity.GetIncomePerHour())
            .Aggregate(BigInteger.Zero, (sum, hour) => sum + (hour.Sign < 0 ? s_fineBaseOfLoss : hour));
        var (min, max) = ((int)(m_Config!.MinFineCoefficient * 100), (int)(m_Config.MaxFineCoefficient * 100));
        return income * m_Random.Next(min, Math.Max(min, max)) / 100;
    }
}

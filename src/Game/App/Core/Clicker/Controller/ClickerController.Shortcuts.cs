using System.Collections;
using App.Core.Clicker.Signal;
using App.Core.InstantIncome.Runtime.Signals;
using Common.Advertisement;
using Common.Analytics;

namespace App.Core.Clicker.Controller;

/// <summary>The shortcuts: a ticket pays for them when there is one and the player says yes, else a video.</summary>
public sealed partial class ClickerController
{
    internal const int BoostSeconds = 30;

    public void OnClickReward() => Pay(AnalyticsInfo.ClickerPlace, AnalyticsInfo.ClickerBoost, () =>
    {
        m_EventManager.TriggerEvent<ClickerBoostWatchSignal>();
        Boost();
    });

    public void StartAutoClick() => Pay(AnalyticsInfo.AutoClickerPlace, AnalyticsInfo.AdsAutoClicker, () =>
    {
        m_EventManager.TriggerEvent<AutoClickRewardWatchSignal>();
        m_AutoClicker.StartAutoClick();
        UpdateAdStatus();
        m_View.UpdateAutoClickTimer((int)m_ClickerDto.AutoClicker.DurationSeconds);
    });

    public void OnInstantIncomeClick() => Pay(AnalyticsInfo.ClickerPlace, AnalyticsInfo.InstantIncome, () =>
    {
        m_EventManager.TriggerEvent<InstantIncomeWatchedSignal>();
        m_EventManager.TriggerEvent<InstantIncomeActivatedSignal>();
    });

    private void Pay(string place, string reason, Action effect)
    {
        // For the videos all of them are one place.
        if (m_SkipItCurrencyController.Value > 0) m_View.ShowPanel(UseTicket);
        else m_AdsController.ShowRewardedVideo(OnVideo, new AdsInputParams(AnalyticsInfo.ClickerPlace));

        void UseTicket(bool isWanted)
        {
            if (!isWanted) return;
            m_SkipItCurrencyController.Spend(1, (type, isSpent) =>
            {
                if (!isSpent) return;
                m_AnalyticsEventsCommon.SendSkipItSpend(type, m_SkipItCurrencyController.Value);
                effect();
            });
        }

        void OnVideo(AdsOutputParams result)
        {
            // The scene may have been left behind during the video.
            if (!result.IsSuccess || !this.Alive()) return;
            m_AnalyticsEventsCommon.SendAdView(AnalyticsInfo.Reward, place, reason);
            effect();
        }
    }

    public void Boost()
    {
        m_BonusTime = BoostSeconds;
        IsClickerBoostActive = true;
        UpdateAdStatus();
        m_View.UpdateRewardTimer(BoostSeconds);
    }

    private void OnAutoClickerComplete()
    {
        UpdateAdStatus();
        TellWhenIdle();
        m_EventManager.TriggerEvent<AutoClickEndedSignal>();
    }

    private void UpdateAdStatus() =>
        m_View.SetRewardAdStatus(m_AdsController.IsRewardReady, IsClickerBoostActive, m_AutoClicker.IsActive);

    private IEnumerator EverySecond()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            if (IsClickerBoostActive) CountBoost();
            if (m_AutoClicker.IsActive) m_View.UpdateAutoClickTimer((int)m_AutoClicker.RemainingTime);
            if (IsWindowActive) UpdateAdStatus();
        }
    }

    private void CountBoost()
    {
        if (m_BonusTime > 0)
        {
            m_View.UpdateRewardTimer(m_BonusTime--);
            return;
        }
        IsClickerBoostActive = false;
        m_EventManager.TriggerEvent<ClickerBoostEndedSignal>();
        TellWhenIdle();
    }
}

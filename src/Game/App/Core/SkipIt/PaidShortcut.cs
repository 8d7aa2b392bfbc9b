using Common.Advertisement;
using Common.Analytics;

namespace App.Core.SkipIt;

/// <summary>The way to every shortcut: a video or a break, which a ticket ends at once.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class PaidShortcut : Component
{
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    [Inject] private AdsController m_Ads = null!;
    [Inject] private IAnalyticsEventsCommon m_Analytics = null!;

    /// <summary>
    /// `effect` may come late: the world goes on during a video. Without a `reason` the statistics hear nothing. A break shows the `prize`.
    /// </summary>
    public void Take(string place, string? reason, Prize? prize, Action effect)
    {
        var isPaid = false;
        if (!m_Ads.IsRewardReady && TryPay())
        {
            effect();
            return;
        }
        var skip = m_Tickets.Value > 0
            ? new Skip(TranslationManager.Format("skipit/skip", "skipit", m_Tickets.Value), TryPay)
            : new Skip(TranslationManager.TranslateRaw("skipit/none", "skipit"), null);
        m_Ads.ShowRewardedVideo(result =>
        {
            if (!result.IsSuccess) return;
            if (reason != null && !isPaid) m_Analytics.SendAdView(AnalyticsInfo.Reward, place, reason);
            effect();
        }, new AdsInputParams(place, prize, skip));

        bool TryPay()
        {
            m_Tickets.Spend(1, (type, isSpent) =>
            {
                isPaid = isSpent;
                if (isSpent && reason != null) m_Analytics.SendSkipItSpend(type, m_Tickets.Value);
            });
            return isPaid;
        }
    }
}

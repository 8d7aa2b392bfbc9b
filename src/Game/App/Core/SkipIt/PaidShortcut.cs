using Common.Advertisement;
using Common.Analytics;

namespace App.Core.SkipIt;

/// <summary>Pays for every shortcut: with a ticket, or with a video when none is left.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class PaidShortcut : Component
{
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    [Inject] private AdsController m_Ads = null!;
    [Inject] private IAnalyticsEventsCommon m_Analytics = null!;

    /// <summary>`isWanted` is asked before it is paid, and again after a break: the world goes on meanwhile.</summary>
    public void Take(string place, string? reason, Prize? prize, Func<bool> isWanted, Action effect)
    {
        if (isWanted()) Take(place, reason, prize, () => { if (isWanted()) effect(); });
    }

    /// <summary>
    /// `effect` may come late: the world goes on during a video. Without a `reason` the statistics hear nothing. A break shows the `prize`.
    /// </summary>
    public void Take(string place, string? reason, Prize? prize, Action effect)
    {
        var isPaid = false;
        m_Tickets.Spend(1, (type, isSpent) =>
        {
            isPaid = isSpent;
            if (isSpent && reason != null) m_Analytics.SendSkipItSpend(type, m_Tickets.Value);
        });
        if (isPaid)
        {
            effect();
            return;
        }
        m_Ads.ShowRewardedVideo(result =>
        {
            if (!result.IsSuccess) return;
            if (reason != null) m_Analytics.SendAdView(AnalyticsInfo.Reward, place, reason);
            effect();
        }, new AdsInputParams(place, prize));
    }
}

using Common.Advertisement;
using Common.Analytics;

namespace App.Core.SkipIt;

/// The way to every shortcut: a ticket pays for it when there is one, else a video.
public sealed record PaidShortcut(SkipItCurrencyController Tickets, AdsController Ads, IAnalyticsEventsCommon Analytics)
{
    /// `effect` may come late: the world goes on during a video. Without a `reason` the statistics hear nothing.
    public void Take(string place, string? reason, Action effect)
    {
        var isPaid = false;
        Tickets.Spend(1, (type, isSpent) =>
        {
            isPaid = isSpent;
            if (!isSpent) return;
            if (reason != null) Analytics.SendSkipItSpend(type, Tickets.Value);
            effect();
        });
        if (isPaid) return;
        Ads.ShowRewardedVideo(result =>
        {
            if (!result.IsSuccess) return;
            if (reason != null) Analytics.SendAdView(AnalyticsInfo.Reward, place, reason);
            effect();
        }, new AdsInputParams(place));
    }
}

using Utils.Timer;

namespace Common.PlayerCommon;

/// <summary>Facts about the player that belong to no single feature.</summary>
[Controller]
public sealed class PlayerCommonData : IData
{
    /// <summary>True in the run that created the record: never read back.</summary>
    public bool IsFirstLaunch { get; private set; }
    public RefDateTime? LastInterstitialViewed { get; set; }
    public RefDateTime? FirstSession { get; set; }
    public RefDateTime? LastSession { get; set; }
    public int ADViewsCounter { get; set; }
    public int InAppCounter { get; set; }
    public bool PayingPerson { get; set; }
    public bool InCheckInterstitialSkipByOldPurchases { get; set; }
    public bool IsAdsInterstitialDisabledByOldPurchases { get; set; }
    public int InterstitialViewed { get; set; }
    /// <summary>The number on the day of `LastInterstitialViewed`.</summary>
    public int InterstitialViewedByDay { get; set; }
    public bool IsAdsInterstitialDisabled { get; set; }
    public bool IsBannerDisabled { get; set; }

    public void WhenCreateNewData()
    {
        FirstSession = RefDateTime.Now;
        IsFirstLaunch = true;
    }

    public void IncreaseInApp() => InAppCounter++;
}

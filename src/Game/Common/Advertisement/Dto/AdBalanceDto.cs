using Newtonsoft.Json;

namespace Common.Advertisement.Dto;

/// <summary>The settings "AdBalance". With the defaults there are no interstitials and no banner.</summary>
public sealed class AdBalanceDto
{
    [JsonProperty("ads_interstitial_enabled")] public bool AdsInterstitialEnabled { get; set; }
    [JsonProperty("banner_enabled")] public bool BannerEnabled { get; set; }
    /// <summary>The task from which on there are interstitials.</summary>
    [JsonProperty("ads_interstitial_first_launch_from_task")] public int AdsInterstitialFirstLaunchFromTask { get; set; }
    [JsonProperty("ads_interstitial_taps")] public int AdsInterstitialTaps { get; set; }
    [JsonProperty("disable_interstitial_by_old_purchases")] public bool DisableInterstitialByOldPurchases { get; set; }
    /// <summary>Reserved.</summary>
    [JsonProperty("max_sdk_loading_delay")] public int MaxSdkLoadingDelay { get; set; }
    [JsonProperty("first_launch_interstitial_balance")] public InterstitialBalance? FirstLaunchInterstitialBalance { get; set; }
    [JsonProperty("interstitial_balance")] public InterstitialBalance? InterstitialBalance { get; set; }
}

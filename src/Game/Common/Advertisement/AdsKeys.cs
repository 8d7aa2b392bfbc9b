using Common.KeyMaster;

namespace Common.Advertisement;

/// <summary>The keys of the ad service, and two switches for developers that nothing reads.</summary>
public sealed class AdsKeys(KeyMasterHolder keys)
{
    public bool EnabledAds { get; set; } = true;
    public bool DebugAds { get; set; }
    public string AppID { get; } = keys.AdSdkKey;
    public string RewardUnit { get; } = keys.RewardedAdUnit;
    public string InterstitioalUnit { get; } = keys.InterstitialAdUnit;
}

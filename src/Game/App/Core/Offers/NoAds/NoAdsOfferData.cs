using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers.NoAds;

/// The offer to switch interstitials and the banner off for good.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NoAdsOfferData : IData, IOfferData
{
    /// Unix seconds.
    public long NextShowDate { get; set; }
    public float TimeToFirstShow { get; set; }
    public int ViewedCount { get; set; }
    public int Status { get; set; }
    public bool IsFirstShow { get; private set; } = true;

    public void WhenCreateNewData() => IsFirstShow = true;
}

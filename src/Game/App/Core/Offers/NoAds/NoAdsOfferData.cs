using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers.NoAds;

/// <summary>The offer to switch interstitials and the banner off for good.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NoAdsOfferData : IData, IOfferData
{
    /// <summary>Unix seconds.</summary>
    public long NextShowDate { get; set; }
    public float TimeToFirstShow { get; set; }
    public int ViewedCount { get; set; }
    public int Status { get; set; }
    public bool IsFirstShow { get; private set; } = true;

    public void WhenCreateNewData() => IsFirstShow = true;
}

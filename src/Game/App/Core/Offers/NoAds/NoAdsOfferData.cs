using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers.NoAds;

/// <summary>How the offer against advertisements stands, and when its popup comes.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NoAdsOfferData : IData, IOfferData
{
    /// <summary>Date of the next popup, in Unix seconds.</summary>
    public long NextShowDate { get; set; }
    public float TimeToFirstShow { get; set; }
    public int ViewedCount { get; set; }
    public int Status { get; set; }
    public bool IsFirstShow { get; private set; } = true;

    public void WhenCreateNewData() => IsFirstShow = true;
}

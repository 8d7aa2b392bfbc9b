using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers.NoAds;

/// The offer to switch interstitials and the banner off for good.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NoAdsOfferData : IData, IOfferData
{
    private long m_NextShowDate;
    private float m_TimeToFirstShow;
    private int m_ViewedCount;
    private int m_Status;
    private bool m_IsFirstShow = true;

    /// Unix seconds.
    public long NextShowDate { get => m_NextShowDate; set => m_NextShowDate = value; }
    public float TimeToFirstShow { get => m_TimeToFirstShow; set => m_TimeToFirstShow = value; }
    public int ViewedCount { get => m_ViewedCount; set => m_ViewedCount = value; }
    public int Status { get => m_Status; set => m_Status = value; }
    public bool IsFirstShow => m_IsFirstShow;

    public string Name() => nameof(NoAdsOfferData);
    public void WhenCreateNewData() => m_IsFirstShow = true;
    public void BeforeSerialize() { }
}

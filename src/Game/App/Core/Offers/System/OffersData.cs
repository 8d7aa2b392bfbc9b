using App.Core.ResetProgress.Runtime;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// What has happened that offers wait for, whose turn it is, and how each of them stands. After a progress reset the store's receipts bring back what was bought for good.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class OffersData : IResettableData
{
    public List<string> Triggers { get; private set; } = [];
    /// Of the offer whose turn it is; 0 before the first.
    public int PriorityOffer { get; set; }
    /// When that one began, or may begin: Unix seconds, 0 before the first.
    public long PriorityStart { get; set; }
    public Dictionary<string, OfferData> Offers { get; private set; } = [];
    /// The offer that the store was last asked for, until it is delivered.
    public string BeingBought { get; set; } = "";

    public void WhenCreateNewData() => (Triggers, PriorityOffer, PriorityStart, Offers, BeingBought) = ([], 0, 0, [], "");
}

/// One offer. Dates are Unix seconds.
[JsonObject(MemberSerialization.Fields)]
public sealed class OfferData : IOfferData
{
    /// One of `OfferStatus`.
    public int Status { get; set; }
    public long EndDate { get; set; }
    /// From then on it may show itself again.
    public long CooldownEnd { get; set; }
    public int TimesShown { get; set; }
    /// Its popup has not found its moment yet.
    public bool IsPopupWaiting { get; set; }
}

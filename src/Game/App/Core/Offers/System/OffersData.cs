using App.Core.ResetProgress.Runtime;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>
/// What has happened that offers wait for, whose turn it is, and how each of them stands. After a progress reset the store's receipts bring back what was
/// bought for good.
/// </summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class OffersData : IResettableData
{
    public List<string> Triggers { get; private set; } = [];
    /// <summary>The turn of the special offer that runs or comes next; 0 before the first.</summary>
    public int PriorityOffer { get; set; }
    /// <summary>When that offer began, or may begin: Unix seconds, 0 before the first.</summary>
    public long PriorityStart { get; set; }
    public Dictionary<string, OfferData> Offers { get; private set; } = [];
    /// <summary>The offer that the store was last asked for, until it is delivered.</summary>
    public string BeingBought { get; set; } = "";

    public void WhenCreateNewData() => (Triggers, PriorityOffer, PriorityStart, Offers, BeingBought) = ([], 0, 0, [], "");
}

/// <summary>One offer. Dates are Unix seconds.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class OfferData : IOfferData
{
    /// <summary>One of `OfferStatus`.</summary>
    public int Status { get; set; }
    public long EndDate { get; set; }
    /// <summary>From then on it may show itself again.</summary>
    public long CooldownEnd { get; set; }
    public int TimesShown { get; set; }
    /// <summary>The offer's popup has not found its moment yet.</summary>
    public bool IsPopupWaiting { get; set; }
    public bool IsUnseen => TimesShown == 0 || IsPopupWaiting;
}

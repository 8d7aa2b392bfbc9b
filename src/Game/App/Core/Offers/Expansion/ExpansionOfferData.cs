using App.Core.ResetProgress.Runtime;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>How the offer of more room stands, and when its popup comes.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ExpansionOfferData : IResettableData, IOfferData
{
    public int Status { get; set; }
    /// <summary>Pause of the popup, in calendar ticks.</summary>
    public long PopupCooldownEndDate { get; set; }
    /// <summary>Popup that waits for its moment.</summary>
    public bool PopupQueued { get; set; }
    public bool CooldownActive { get; set; }
    public int TimesShown { get; set; }

    public void WhenCreateNewData() => (Status, PopupCooldownEndDate, PopupQueued, CooldownActive, TimesShown) = (0, OfferTime.Now, false, true, 0);

    /// <summary>Status alone is cleared: a receipt brings the places back only to an offer that does not count as bought.</summary>
    public void Reset() => Status = OfferStatus.InActive;
}

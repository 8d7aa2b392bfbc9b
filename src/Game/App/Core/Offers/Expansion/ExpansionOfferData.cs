using App.Core.ResetProgress.Runtime;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>How the offer of more room stands, and when its popup comes.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ExpansionOfferData : IResettableData, IOfferData
{
    public int Status { get; set; }
    /// <summary>Calendar ticks.</summary>
    public long PopupCooldownEndDate { get; set; }
    /// <summary>The popup waits for its moment.</summary>
    public bool PopupQueued { get; set; }
    public bool CooldownActive { get; set; }
    public int TimesShown { get; set; }

    public void WhenCreateNewData() => (Status, PopupCooldownEndDate, PopupQueued, CooldownActive, TimesShown) = (0, OfferTime.Now, false, true, 0);

    /// <summary>The receipt brings the places back, for which the offer must not count as bought.</summary>
    public void Reset() => Status = OfferStatus.InActive;
}

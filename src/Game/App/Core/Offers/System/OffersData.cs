using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// What has happened that offers wait for, and whose turn it is.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class OffersData : IResettableData
{
    public const int NoOffer = -1;

    /// In the order in which they came.
    public List<string> Triggers { get => field ??= []; private set; }
    /// The priority of the offer whose turn it is.
    public int PriorityOffer { get => field == 0 ? NoOffer : field; set; }
    /// In ticks of UTC: from when on that offer may run; while it runs, since when it does.
    public long PriorityCooldownEndDate { get; set; }
    /// The offer that the player was about to buy when he was last seen.
    public string BeingBought { get => field ?? ""; set; }

    public void WhenCreateNewData() => (Triggers, PriorityOffer, PriorityCooldownEndDate, BeingBought) = ([], NoOffer, 0, "");
}

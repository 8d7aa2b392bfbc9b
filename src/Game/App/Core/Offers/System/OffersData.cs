using System.Runtime.Serialization;
using App.Core.ResetProgress.Runtime;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>Triggers that offers wait for, and whose turn it is. How each offer stands is in a record of its own.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class OffersData : IResettableData, IPriorityOfferData
{
    public List<string> Triggers { get; private set; } = [];
    public int PriorityOffer { get; set; } = -1;
    public long PriorityCooldownEndDate { get; set; }
    /// <summary>Offers that the store was asked for, until it delivers them. A payment may outlive the game, and its beginning anew.</summary>
    public List<string> BeingBought { get => field ??= []; private set; } = [];

    /// <summary>States of all offers, where older games kept them.</summary>
    private Dictionary<string, OldOfferData>? Offers { get; set; }
    private long? PriorityStart { get; set; }

    public void WhenCreateNewData() => (Triggers, PriorityOffer, PriorityCooldownEndDate) = ([], -1, 0);

    /// <summary>Purchases of the choice of three stay known: they have no receipt that would bring them back.</summary>
    public void Reset()
    {
        var bought = Triggers.FindAll(ChoiceOffers.IsBoughtTrigger);
        WhenCreateNewData();
        Triggers = bought;
    }

    [OnDeserialized]
    private void AfterDeserialize(StreamingContext _)
    {
        if (PriorityOffer == 0) PriorityOffer = -1;
        if (PriorityStart is > 0 and var start) PriorityCooldownEndDate = OfferTime.Of(start);
        PriorityStart = null;
    }

    /// <summary>Moves the state of an offer out of here, once.</summary>
    public void MoveTo(IOfferData data, string key)
    {
        if (Offers == null || !Offers.Remove(key, out var old)) return;
        data.Status = old.Status;
        if (data is IDurationOfferData duration) duration.OfferEndDate = OfferTime.Of(old.EndDate);
        if (data is ICooldownOfferData cooldown) cooldown.PopupCooldownEndDate = OfferTime.Of(old.CooldownEnd);
        if (data is ExpansionOfferData expansion) expansion.TimesShown = old.TimesShown;
        if (Offers.Count == 0) Offers = null;
    }

    [JsonObject(MemberSerialization.Fields)]
    private sealed class OldOfferData
    {
        public int Status { get; set; }
        public long EndDate { get; set; }
        public long CooldownEnd { get; set; }
        public int TimesShown { get; set; }
    }
}

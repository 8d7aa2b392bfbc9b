using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>The record of a sample offer.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NewSomeOfferData : IData, IOfferData
{
    public long EndDate { get; set; }
    public int Status { get; set; }
}

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NoAdsPlusOfferData : IData, IOfferData
{
    /// <summary>End in Unix seconds; 0 before the offer began.</summary>
    public long EndDate { get; set; }
    public int Status { get; set; }
}

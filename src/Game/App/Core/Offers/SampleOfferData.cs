using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>Of the sample offers.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NewSomeOfferData : IData, IOfferData
{
    public long EndDate { get; set; }
    public int Status { get; set; }
}

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NoAdsPlusOfferData : IData, IOfferData
{
    /// <summary>Unix seconds; 0 before it began.</summary>
    public long EndDate { get; set; }
    public int Status { get; set; }
}

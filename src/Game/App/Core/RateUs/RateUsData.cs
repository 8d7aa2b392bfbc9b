using Newtonsoft.Json;

namespace App.Core.RateUs.Scripts;

/// Whether and when the player was asked for a rating.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class RateUsData : IData
{
    public bool IsRated { get; set; }
    public int RejectionCount { get; set; }
    /// Unix seconds; 0 before there was any date to count from.
    public long LastShownDate { get; set; }

    public void WhenCreateNewData() => LastShownDate = 0;
}

using Newtonsoft.Json;

namespace App.Core.RateUs.Scripts;

/// <summary>Whether and when the player was asked for a rating.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class RateUsData : IData
{
    public bool IsRated { get; set; }
    public int RejectionCount { get; set; }
    /// <summary>Unix seconds; 0 before there was any date to count from.</summary>
    public long LastShownDate { get; set; }

    public void WhenCreateNewData() => LastShownDate = 0;
}

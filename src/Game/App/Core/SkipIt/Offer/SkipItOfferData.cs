using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.SkipIt;

/// <summary>The moment from which tickets may be offered again.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SkipItOfferData : IResettableData
{
    public const long Never = long.MaxValue;

    /// <summary>Date in Unix seconds; `Never` before the first time.</summary>
    public long NextShowDate { get; set; } = Never;
    /// <summary>Showings since the number of tickets changed last.</summary>
    public int ViewedCount { get; set; }

    public void WhenCreateNewData() => (NextShowDate, ViewedCount) = (Never, 0);
}

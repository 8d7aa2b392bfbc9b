using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.SkipIt;

/// When tickets may be offered again.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SkipItOfferData : IResettableData
{
    public const long Never = long.MaxValue;

    /// Unix seconds; `Never` before the first time.
    public long NextShowDate { get; set; } = Never;
    /// Since the number of tickets changed last.
    public int ViewedCount { get; set; }

    public void WhenCreateNewData() => (NextShowDate, ViewedCount) = (Never, 0);
}

using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.FomoReward;

/// <summary>Which offer came last, and when the next one may: opening the game anew brings none earlier.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class FomoRewardData : IResettableData
{
    /// <summary>Index into the order; before the first one -1.</summary>
    public int Last { get; set; } = -1;
    /// <summary>Unix seconds.</summary>
    public long RestsUntil { get; set; }

    public void WhenCreateNewData() => (Last, RestsUntil) = (-1, 0);
}

using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Raid.Bots;

/// The raids to come, and what the past ones have locked.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class RaidBotData : IResettableData
{
    /// By the key of the income.
    public Dictionary<string, RaidEntityData> RaidEntities { get; private set; } = [];
    /// By their dates.
    public List<RaidInfo> Raids { get; set; } = [];
    public long LastUsedRaidId { get; set; }
    [field: JsonProperty("<FirstLaunch>k__BackingField")] public bool FirstLaunch { get; private set; }

    public void WhenCreateNewData() => (RaidEntities, Raids, LastUsedRaidId, FirstLaunch) = ([], [], 0, true);
}

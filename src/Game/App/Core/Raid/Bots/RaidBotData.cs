using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Raid.Bots;

/// <summary>The raids to come, and what the past ones have locked.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class RaidBotData : IResettableData
{
    /// <summary>Locks by the key of the income.</summary>
    public RaidEntitiesDictionary RaidEntities { get; private set; } = [];
    /// <summary>Planned raids by their dates.</summary>
    public List<RaidInfo> Raids { get; set; } = [];
    public long LastUsedRaidId { get; set; }
    [field: JsonProperty("<FirstLaunch>k__BackingField")] public bool FirstLaunch { get; private set; }

    public void WhenCreateNewData() => (RaidEntities, Raids, LastUsedRaidId, FirstLaunch) = ([], [], 0, true);
}

public sealed class RaidEntitiesDictionary : SerializableDictionary<string, RaidEntityData>;

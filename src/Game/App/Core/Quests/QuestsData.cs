using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Quests;

/// <summary>How far the beginner's tasks are, and whether they were rewarded.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class QuestsData : IResettableData
{
    [field: JsonProperty("Quests")] public QuestsDictionary Quests { get; private set; } = [];
    [field: JsonProperty("RewardReceived")] public bool RewardReceived { get; set; }
    /// <summary>The player began with these tasks in the game. Nobody else has any.</summary>
    [field: JsonProperty("IsNewPlayer")] public bool IsNewPlayer { get; set; }
    /// <summary>Kept, since the window may be closed before the new game begins.</summary>
    [field: JsonProperty("WasReset")] public bool WasReset { get; private set; }
    /// <summary>The record is new in this run.</summary>
    [field: NonSerialized] public bool IsNewData { get; private set; }

    public void WhenCreateNewData() => (Quests, RewardReceived, IsNewData) = ([], false, true);

    public void Reset()
    {
        WhenCreateNewData();
        WasReset = true;
    }
}

/// <summary>One task, and how much of it is done.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class QuestInfo
{
    /// <summary>A text key; the text takes the target.</summary>
    public string Description { get; private set; } = "";
    public string Type { get; private set; } = "";
    public int Value { get; set; }
    public int TargetValue { get; private set; }
    public bool IsComplete { get; set; }

    /// <summary>Takes over what is asked for now; what was done stays.</summary>
    public void Follow(QuestDto dto) => (Description, Type, TargetValue) = (dto.Description, dto.Type, dto.TargetValue);
}

public sealed class QuestsDictionary : SerializableDictionary<string, QuestInfo>;

using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Tutorial;

/// <summary>How far the player has come in the tutorial.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TutorialData : IResettableData
{
    [NonSerialized] private bool m_IsNewData;

    public StepsDataDictionary Steps { get => field ??= []; private set; }
    public StepsDataDictionary Groups { get => field ??= []; private set; }
    /// <summary>The player began with this tutorial in the game. Nobody else is shown it.</summary>
    public bool IsNewUser { get; set; }
    public bool WasReset { get; private set; }
    /// <summary>The record is new in this run.</summary>
    public bool IsNewData => m_IsNewData;

    public void WhenCreateNewData() => (Steps, Groups, m_IsNewData) = ([], [], true);

    public void Reset()
    {
        WhenCreateNewData();
        WasReset = true;
    }
}

/// <summary>The progress of one step, or of one group of steps.</summary>
public sealed class TutorialStepData
{
    [JsonProperty("is_complete")] public bool IsComplete { get; private set; }
    [JsonProperty("is_started")] public bool IsStarted { get; private set; }

    public void Start() => IsStarted = true;
    public void Complete() => (IsComplete, IsStarted) = (true, false);
    public void Reset() => (IsComplete, IsStarted) = (false, false);
}

public sealed class StepsDataDictionary : SerializableDictionary<string, TutorialStepData>;

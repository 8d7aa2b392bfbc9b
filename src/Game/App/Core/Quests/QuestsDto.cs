/*
 * Holds the quest configuration as read from JSON, and the constants shared by the quest classes.
 * Keys that are missing keep their defaults, so without a configuration IsActive is false and the
 * quests stay off. QuestsController copies each QuestDto into a saved QuestInfo.
 */
using Newtonsoft.Json;

namespace App.Core.Quests;

/// <summary>The configuration "QuestsConfig".</summary>
public sealed class QuestsDto
{
    [JsonProperty("active")] public bool IsActive { get; private set; }
    /// <summary>Tickets for all tasks together.</summary>
    [JsonProperty("reward")] public int Reward { get; private set; }
    [JsonProperty("quests")] public List<QuestDto> Quests { get; private set; } = [];
}

public sealed class QuestDto
{
    /// <summary>
    /// Key of the saved record; a changed id starts the quest again from zero.
    /// </summary>
    [JsonProperty("id")] public string Id { get; private set; } = "";
    [JsonProperty("description")] public string Description { get; private set; } = "";
    /// <summary>One of `QuestsConstants`.</summary>
    [JsonProperty("type")] public string Type { get; private set; } = "";
    [JsonProperty("target_value")] public int TargetValue { get; private set; }
}

public static class QuestsConstants
{
    /// <summary>
    /// Compared with the configured type as exact text, case included.
    /// </summary>
    public const string ClickerQuestType = "clicker", BusinessQuestType = "business", StocksQuestType = "stock",
        CryptoQuestType = "cryptocurrency", ItemCarQuestType = "car";
    public const string LocalizationKey = "tutorial";
}

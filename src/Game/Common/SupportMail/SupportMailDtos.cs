using Newtonsoft.Json;

namespace Common.SupportMail;

public sealed record UserId([property: JsonProperty("user_id")] string Id, [property: JsonProperty("user_name")] string UserName = "");

public sealed record ServerRequest([property: JsonProperty("player_id")] string PlayerId);

/// <summary>The player's keys on the game server.</summary>
public sealed class UserNode(string? playerId, string? userId, string? userName, string? restoreKey, string? data = null)
{
    [JsonProperty("user_id")] public string? UserID { get; private set; } = userId;
    [JsonProperty("player_id")] public string? PlayerID { get; private set; } = playerId;
    [JsonProperty("user_name")] public string? UserName { get; private set; } = userName;
    /// <summary>A letter as JSON text.</summary>
    [JsonProperty("data")] public string? Data { get; private set; } = data;
    [JsonProperty("restore_key")] public string? RestoreKey { get; private set; } = restoreKey;

    public PlayerRemoteDataMessage? ParseDataContainer() => JsonConvert.DeserializeObject<PlayerRemoteDataMessage>(Data ?? "");
    public void SetDataContainer(PlayerRemoteDataMessage message) => Data = JsonConvert.SerializeObject(message);
    /// <summary>All but the letter.</summary>
    public void SetUserValues(UserNode other) => (UserID, PlayerID, UserName, RestoreKey) = (other.UserID, other.PlayerID, other.UserName, other.RestoreKey);
}

public sealed class PlayerRemoteData
{
    [JsonProperty("m_Letters")] public List<PlayerRemoteDataMessage>? Letters { get; private set; }

    public bool IsEmpty => Letters is not { Count: > 0 };
}

/// <summary>A letter of the support, perhaps with rewards.</summary>
public sealed class PlayerRemoteDataMessage
{
    [JsonProperty("m_View")] private int m_View;

    [JsonProperty("m_id")] public string? MessageID { get; private set; }
    [JsonProperty("m_Title")] public string? Title { get; private set; }
    [JsonProperty("m_Sender")] public string? Sender { get; private set; }
    [JsonProperty("m_Body")] public string? Message { get; private set; }
    [JsonProperty("m_RewardsCollection")] public RewardCollection? RewardsCollection { get; private set; }

    public bool IsWatched { get => m_View > 0; set => m_View = value ? 1 : 0; }

    public int GetCoins() => CountOf("Gold");
    public int GetGems() => CountOf("Cristal");

    private int CountOf(string key) =>
        RewardsCollection?.Rewards?.FirstOrDefault(reward => reward.Key == key)?.Count?.FirstOrDefault() ?? 0;

    public sealed class RewardCollection
    {
        [JsonProperty("m_Rewards")] public Reward[]? Rewards { get; private set; }
    }

    public sealed class Reward(string? key, params int[]? count)
    {
        [JsonProperty("m_key")] public string? Key { get; private set; } = key;
        [JsonProperty("m_count")] public int[]? Count { get; private set; } = count;
    }
}

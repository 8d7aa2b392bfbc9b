using Newtonsoft.Json;

namespace App.Core.Offers.Referral;

/// The configuration "ReferralOfferConfig".
public sealed class ReferralOfferDto
{
    /// So many friends bring the reward.
    [JsonProperty("invites_goal")] public int InvitesGoal { get; private set; }
    [JsonProperty("code_characters_limit")] public int CodeCharactersLimit { get; private set; }
    /// With the last of them the player has to wait.
    [JsonProperty("code_enter_attempts")] public int CodeEnterAttempts { get; private set; }
    /// Seconds in which attempts are counted together.
    [JsonProperty("code_enter_time")] public int CodeEnterTime { get; private set; }
    /// Seconds to wait.
    [JsonProperty("code_enter_cooldown")] public int CodeEnterCooldown { get; private set; }
    /// What a friend is sent, with {0} for the code. Empty: the code alone.
    [JsonProperty("deeplink")] public string Deeplink { get; private set; } = "";
}

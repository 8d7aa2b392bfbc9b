using Newtonsoft.Json;

namespace App.Core.Offers.Referral;

/// <summary>The configuration "ReferralOfferConfig".</summary>
public sealed class ReferralOfferDto
{
    /// <summary>Friends who bring the reward.</summary>
    [JsonProperty("invites_goal")] public int InvitesGoal { get; private set; }
    [JsonProperty("code_characters_limit")] public int CodeCharactersLimit { get; private set; }
    /// <summary>Attempts within the time below; with the last of them the player has to wait.</summary>
    [JsonProperty("code_enter_attempts")] public int CodeEnterAttempts { get; private set; }
    /// <summary>Seconds in which attempts are counted together.</summary>
    [JsonProperty("code_enter_time")] public int CodeEnterTime { get; private set; }
    /// <summary>Seconds of the lockout.</summary>
    [JsonProperty("code_enter_cooldown")] public int CodeEnterCooldown { get; private set; }
    /// <summary>Text that a friend is sent, with {0} for the code. Empty: the code alone.</summary>
    [JsonProperty("deeplink")] public string Deeplink { get; private set; } = "";
}

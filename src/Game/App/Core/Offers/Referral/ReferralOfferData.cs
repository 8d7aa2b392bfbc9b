using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Offers.Referral;

/// <summary>How far the player is with his invitations.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ReferralOfferData : IResettableData
{
    /// <summary>The most that the server has ever told.</summary>
    public int SuccessfulInvites { get; set; }
    public bool AreRewardsReceived { get; set; }
    /// <summary>When he tried to enter a code, in Unix seconds of the computer's clock.</summary>
    public List<long> ReferralAttemptTimestamps { get => field ??= []; private set; }
    /// <summary>0 while he need not wait.</summary>
    public long ReferralLockoutStartTime { get; set; }
    /// <summary>The server knows him by it for ever.</summary>
    public string FirstRequestUserId { get => field ?? ""; set; }
    /// <summary>Numbers of friends that he has seen in the window.</summary>
    public List<int> AlertStepsCompleted { get => field ??= []; private set; }
    /// <summary>He started over after he had the reward.</summary>
    public bool AfterDataReset { get; set; }

    public void WhenCreateNewData() => (SuccessfulInvites, AlertStepsCompleted, AfterDataReset) = (0, [], true);
}

using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Offers.Referral;

/// How far the player is with his invitations.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ReferralOfferData : IResettableData
{
    /// The most that the server has ever told.
    public int SuccessfulInvites { get; set; }
    public bool AreRewardsReceived { get; set; }
    /// When he tried to enter a code, in Unix seconds of the computer's clock.
    public List<long> ReferralAttemptTimestamps { get => field ??= []; private set; }
    /// 0 while he need not wait.
    public long ReferralLockoutStartTime { get; set; }
    /// The server knows him by it for ever.
    public string FirstRequestUserId { get => field ?? ""; set; }
    /// Numbers of friends that he has seen in the window.
    public List<int> AlertStepsCompleted { get => field ??= []; private set; }
    /// He started over after he had the reward.
    public bool AfterDataReset { get; set; }

    public void WhenCreateNewData() => (SuccessfulInvites, AlertStepsCompleted, AfterDataReset) = (0, [], true);
}

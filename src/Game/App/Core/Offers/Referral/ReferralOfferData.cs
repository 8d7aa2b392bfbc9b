using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Offers.Referral;

/// <summary>The player's invitations, and how their offer stands.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ReferralOfferData : IResettableData, ICooldownOfferData
{
    public int Status { get; set; }
    /// <summary>Friends, as many as the server has ever told.</summary>
    public int SuccessfulInvites { get; set; }
    public bool AreRewardsReceived { get; set; }
    public long PopupCooldownEndDate { get; set; }
    /// <summary>Attempts to enter a code, in Unix seconds of the computer's clock.</summary>
    public List<long> ReferralAttemptTimestamps { get => field ??= []; private set; }
    /// <summary>Lockout, from this Unix second on; 0 while codes may be entered.</summary>
    public long ReferralLockoutStartTime { get; set; }
    /// <summary>Id by which the server knows the player for ever.</summary>
    public string FirstRequestUserId { get => field ?? ""; set; }
    /// <summary>Numbers of friends that the window has shown.</summary>
    public List<int> AlertStepsCompleted { get => field ??= []; private set; }
    /// <summary>False while the window has not found its moment yet.</summary>
    public bool OfferShowedOnCooldownEndDate { get; set; }
    /// <summary>Set when the player started over.</summary>
    public bool AfterDataReset { get; set; }

    public void WhenCreateNewData()
    {
        (Status, SuccessfulInvites, AreRewardsReceived, PopupCooldownEndDate, ReferralLockoutStartTime, FirstRequestUserId) = (0, 0, false, 0, 0, "");
        (ReferralAttemptTimestamps, AlertStepsCompleted, OfferShowedOnCooldownEndDate, AfterDataReset) = ([], [], true, false);
    }

    public void Reset() => (Status, SuccessfulInvites, AlertStepsCompleted, PopupCooldownEndDate, OfferShowedOnCooldownEndDate, AfterDataReset) =
        (0, 0, [], 0, true, true);
}

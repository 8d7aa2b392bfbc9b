namespace App.Core.Offers.Referral;

/// <summary>What other screens ask about invitations.</summary>
public interface IReferralOfferStatus
{
    bool IsEnabled { get; }
    /// <summary>The player has entered somebody's code.</summary>
    bool IsAlreadyReferral { get; }
    bool AvailableAlertActive { get; }
}

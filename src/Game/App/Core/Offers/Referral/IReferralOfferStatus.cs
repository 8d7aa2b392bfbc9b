namespace App.Core.Offers.Referral;

/// What other screens ask about invitations.
public interface IReferralOfferStatus
{
    bool IsEnabled { get; }
    /// The player has entered somebody's code.
    bool IsAlreadyReferral { get; }
    bool AvailableAlertActive { get; }
}

namespace App.Core.Offers.Referral;

/// Opens the invitation of friends.
public sealed class ReferralPopupOpenSignal;
/// Opens the popup for a friend's code.
public sealed class OpenReferralCodeEnterPopupSignal;

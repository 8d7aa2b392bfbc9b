namespace App.Core.Offers.Referral;

/// <summary>Opens the invitation of friends.</summary>
public sealed class ReferralPopupOpenSignal;
/// <summary>Opens the popup for a friend's code.</summary>
public sealed class OpenReferralCodeEnterPopupSignal;

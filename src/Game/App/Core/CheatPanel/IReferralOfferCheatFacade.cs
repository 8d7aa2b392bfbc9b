namespace App.Core.CheatPanel.Runtime.ReferralSystem;

/// <summary>Friends who never came.</summary>
public interface IReferralOfferCheatFacade
{
    void FakeSuccessfulInvitation();
    void FakeReachGoal();
}

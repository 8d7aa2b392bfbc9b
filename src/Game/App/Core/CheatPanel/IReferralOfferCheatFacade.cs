namespace App.Core.CheatPanel.Runtime.ReferralSystem;

/// Friends who never came.
public interface IReferralOfferCheatFacade
{
    void FakeSuccessfulInvitation();
    void FakeReachGoal();
}

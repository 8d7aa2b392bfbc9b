namespace App.Core.CheatPanel.Runtime.ReferralSystem;

/// <summary>The developer's way to invited friends who do not exist.</summary>
public interface IReferralOfferCheatFacade
{
    void FakeSuccessfulInvitation();
    void FakeReachGoal();
}

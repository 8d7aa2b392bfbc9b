namespace App.Core.CheatPanel.Runtime
{
    /// The developer's way to an offer that is over.
    public interface ICheatOfferSystemFacade
    {
        bool ForceRestore(string offerKey);
    }
}

namespace App.Core.CheatPanel.Runtime.ReferralSystem
{
    /// Friends who never came.
    public interface IReferralOfferCheatFacade
    {
        void FakeSuccessfulInvitation();
        void FakeReachGoal();
    }
}

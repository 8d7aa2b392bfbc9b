namespace App.Core.Raid.Signal
{
    /// Somebody raids the player now.
    public sealed class StartPlayerRaidSignal : ISignal<RaidInfo>;
    /// What happened while he was away.
    public sealed class OfflinePlayerRaidsSignal : ISignal<List<RaidInfo>>;

    /// The player wants to pay a fine.
    public sealed class RaidPaySignal : ISignal<RaidAnalyticInfo>;
    /// He pays it.
    public sealed class RaidCompletePaySignal : ISignal<RaidInfo>;
    /// He wants to pay half of it.
    public sealed class RaidDiscountSignal : ISignal<RaidAnalyticInfo>;
    /// He wants to strike back at the raider.
    public sealed class RaidRevengeSignal : ISignal<RaidInfo>;

    public sealed class ClaimLawsuitSignal;
    /// It wants to know how many were claimed, at once.
    public sealed class GetLawsuitClaimCountSignal : ISignal<ILawsuitClaimView>;

    /// When an infinite time has ended, the next one is offered.
    public sealed class CheckToShowInsuranceOfferSignal;
    public sealed class OpenRaidInsuranceOfferSignal;
    public sealed class OpenRaidInsuranceEndedOfferSignal;
    public sealed class OpenRaidLawsuitOfferSignal;
}

namespace App.Core.Raid.View
{
    public sealed class RaidButtonClickedSignal;
    /// The player attacks somebody.
    public sealed class StartRaidSignal;
    public sealed class BuyInsuranceSignal;
    public sealed class AddInsuranceForAdSignal;
}

namespace App.Core.Raid
{
    public sealed class OpenLawsuitRestoreSignal;
    public sealed class OpenRaidShopSignal;
}

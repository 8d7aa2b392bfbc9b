namespace App.Core.Raid.Signal
{
    /// <summary>Somebody raids the player now.</summary>
    public sealed class StartPlayerRaidSignal : ISignal<RaidInfo>;
    /// <summary>Raids that came while the player was away.</summary>
    public sealed class OfflinePlayerRaidsSignal : ISignal<List<RaidInfo>>;

    /// <summary>The player wants to pay a fine.</summary>
    public sealed class RaidPaySignal : ISignal<RaidAnalyticInfo>;
    /// <summary>The player pays the fine.</summary>
    public sealed class RaidCompletePaySignal : ISignal<RaidInfo>;
    /// <summary>The player wants to pay half of the fine.</summary>
    public sealed class RaidDiscountSignal : ISignal<RaidAnalyticInfo>;
    /// <summary>The player wants to strike back at the raider.</summary>
    public sealed class RaidRevengeSignal : ISignal<RaidInfo>;

    public sealed class ClaimLawsuitSignal;
    /// <summary>A view asks how many lawsuits were claimed today, and is answered at once.</summary>
    public sealed class GetLawsuitClaimCountSignal : ISignal<ILawsuitClaimView>;

    /// <summary>The player looks at the raids: when some safe hours have just ended, the next ones are offered.</summary>
    public sealed class CheckToShowInsuranceOfferSignal;
    public sealed class OpenRaidInsuranceOfferSignal;
    public sealed class OpenRaidInsuranceEndedOfferSignal;
    public sealed class OpenRaidLawsuitOfferSignal;
    public sealed class BuyInsuranceInappSignal : ISignal<RaidPack>;
    public sealed class BuyLawsuitInappSignal : ISignal<RaidPack>;
}

namespace App.Core.Raid.View
{
    public sealed class RaidButtonClickedSignal;
    /// <summary>The player attacks somebody.</summary>
    public sealed class StartRaidSignal;
    public sealed class BuyInsuranceSignal;
    public sealed class AddInsuranceForAdSignal;
}

namespace App.Core.Raid
{
    public sealed class OpenLawsuitRestoreSignal;
    public sealed class OpenRaidShopSignal;
}

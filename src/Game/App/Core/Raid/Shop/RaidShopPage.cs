using App.Core.Raid.View;

namespace App.Core.Raid;

/// What the shop has for raids, one card below the other.
public sealed class RaidShopPage : Component
{
    public RaidShopPage() => Kit.Column(Look.Gap, new RaidInsuranceShopOfferView().Node, (ClaimPanel = new LawsuitClaimPanel()).Node).Named("Raid page").Attach(this);

    public LawsuitClaimPanel ClaimPanel { get; }
}

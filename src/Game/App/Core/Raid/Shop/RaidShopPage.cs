using App.Core.Shop;

namespace App.Core.Raid;

/// <summary>What the shop has for raids, one card below the other.</summary>
public sealed class RaidShopPage : Component
{
    public RaidShopPage() => Kit.Column(Look.Gap,
        new RaidInsuranceShopOfferView().Node,
        (ClaimPanel = new LawsuitClaimPanel()).Node,
        (Lawsuits = new ShopModuleView("LawsuitCurrency",
            Kit.Text(Look.Heading).Says("shop", "shop/lawsuits"),
            new ShopLotView(Look.Blue),
            new ShopLotView(Look.Violet))).Node)
        .Named("Raid page").Attach(this);

    public LawsuitClaimPanel ClaimPanel { get; }
    public ShopModuleView Lawsuits { get; }
}

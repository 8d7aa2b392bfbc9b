using App.Core.Clicker.View;
using App.Core.Raid.Signal;
using App.Core.Shop;

namespace App.Core.Raid;

/// <summary>Page of the shop for raids.</summary>
public sealed class RaidShopPage : Component
{
    public RaidShopPage() => Kit.Column(Look.Gap,
        new RaidInsuranceShopOfferView().Node,
        (Lawsuits = new ShopModuleView(ShopController.LawsuitModuleKey,
            Kit.Row(20, Kit.Text(Look.Heading).Says("shop", "shop/lawsuits").Grow(), Kit.Picture(AssetCatalog.Picture("raid-mask"), 90), Owned()))).Node,
        // What costs a ticket comes last.
        (ClaimPanel = new LawsuitClaimPanel()).Node)
        .Named("Raid page").Attach(this);

    private static Node Owned()
    {
        var node = Kit.Text(out var count, Look.Heading).Named("Owned");
        node.Attach(new LawsuitCurrencyView(count));
        return node;
    }

    public LawsuitClaimPanel ClaimPanel { get; }
    public ShopModuleView Lawsuits { get; }

    protected override void OnEnabled() => EventManagerWithContextClean.Trigger<GetLawsuitClaimCountSignal, ILawsuitClaimView>(ClaimPanel);
}

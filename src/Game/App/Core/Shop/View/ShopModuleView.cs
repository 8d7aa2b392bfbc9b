namespace App.Core.Shop;

/// <summary>The packs of one kind of product, side by side.</summary>
public sealed class ShopModuleView : Component
{
    public ShopModuleView(string productType, Node heading, params ShopLotView[] lots)
    {
        (ProductType, Lots) = (productType, lots);
        Kit.Column(28, heading, Kit.Row(28, [.. lots.Select(lot => lot.Node)])).Named(productType).Attach(this);
    }

    public string ProductType { get; }
    public IReadOnlyList<ShopLotView> Lots { get; }
}

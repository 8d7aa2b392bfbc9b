using App.Core.SecondNotifier;

namespace App.Core.Shop;

/// <summary>The packs of one kind of product, side by side.</summary>
public sealed class ShopModuleView : Component
{
    private readonly TakeAllButton m_TakeAll;

    public ShopModuleView(string productType, Node heading, params ShopLotView[] lots)
    {
        (ProductType, Lots) = (productType, lots);
        Kit.Column(28,
            heading,
            Kit.Row(28, [.. lots.Select(lot => lot.Node)]),
            (m_TakeAll = new TakeAllButton([.. lots.Select(lot => lot.Button)], "shop", "shop/take_all")).Node).Named(productType).Attach(this);
    }

    public string ProductType { get; }
    public IReadOnlyList<ShopLotView> Lots { get; }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Refresh);
    protected override void OnEnabled() => Refresh();
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);

    public void Refresh() => m_TakeAll.Refresh();
}

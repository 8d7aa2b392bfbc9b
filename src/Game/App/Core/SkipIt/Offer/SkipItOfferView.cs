using App.Core.Shop;

namespace App.Core.SkipIt;

/// Offers packs of tickets.
public sealed class SkipItOfferView : WindowView
{
    public SkipItOfferView()
    {
        Kit.Popup(Node,
            (Packs = new ShopModuleView("SkipIt",
                Kit.Message(AssetCatalog.Picture("ticket"), Look.Gold, Kit.Paragraph(out _, Look.Title).Says("skipit", "skipit/offer"), Kit.Paragraph(out _, Look.Body).Says("skipit", "skipit/offer_about")),
                new ShopLotView(Look.Blue, 320), new ShopLotView(Look.Violet, 320), new ShopLotView(Look.Orange, 320))).Node,
            Kit.Button(out var close, ButtonStyle.Plain).Named("Close").Says("skipit", "skipit/use_no"));
        close.OnClick.Set(Close);
    }

    public ShopModuleView Packs { get; }
}

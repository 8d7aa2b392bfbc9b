using App.Core.UI;

namespace App.Core.Shop;

/// <summary>What more room for businesses is good for.</summary>
public sealed class ExpansionInfoPanel : SlidingSheet
{
    public ExpansionInfoPanel() : base(Look.Margin,
        Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture("icon_shop_expansion"), 460)).High(420),
        Kit.Text(Look.Title, align: TextAlign.Center).Says("shop", "shop/expansion"),
        Kit.Paragraph(Look.Answer).Says("shop", "shop/expansion_about"))
    { }
}

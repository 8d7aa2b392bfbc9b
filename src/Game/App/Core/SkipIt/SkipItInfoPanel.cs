using App.Core.UI;

namespace App.Core.SkipIt;

/// <summary>Explains in the shop what tickets are for.</summary>
public sealed class SkipItInfoPanel : SlidingSheet
{
    public SkipItInfoPanel() : base(Look.Margin,
        Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture("ticket"), 460)).High(280),
        Kit.Text(Look.Title, align: TextAlign.Center).Says("skipit", "skipit/info"),
        Kit.Paragraph(Look.Answer).Says("skipit", "skipit/info_about"))
    { }
}

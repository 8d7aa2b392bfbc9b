using SkiaSharp;

namespace App.Core.Shop;

/// <summary>The packs of one kind of product, side by side.</summary>
public sealed class ShopModuleView : Component
{
    private const int MostInRow = 3;
    private static readonly SKColor[] s_lights = [Look.Blue, Look.Violet, Look.Orange];

    private readonly List<ShopLotView> m_Lots = [];
    private readonly float m_StageHeight;

    public ShopModuleView(string productType, Node heading, float stageHeight = 560)
    {
        (ProductType, m_StageHeight) = (productType, stageHeight);
        Kit.Column(28, heading).Named(productType).Attach(this);
    }

    public string ProductType { get; }

    /// <summary>One card for each pack.</summary>
    public IReadOnlyList<ShopLotView> GetShopLotViews(int count)
    {
        if (m_Lots.Count > 0) return m_Lots;
        for (var i = 0; i < count; i++) m_Lots.Add(new ShopLotView(s_lights[i % s_lights.Length], m_StageHeight));
        if (count >= MostInRow) m_Lots[^1].Node.Marked(Look.Gold);
        // A fourth would stand alone.
        foreach (var row in m_Lots.Chunk(count == 4 ? 2 : MostInRow)) Node.Add(Kit.Row(28, [.. row.Select(lot => lot.Node)]));
        return m_Lots;
    }
}

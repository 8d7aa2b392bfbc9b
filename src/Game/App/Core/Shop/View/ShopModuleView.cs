namespace App.Core.Shop;

/// <summary>The packs of one kind of product.</summary>
public sealed class ShopModuleView : Component
{
    private readonly Node[] m_Rows;

    public ShopModuleView(string productType, Node heading, params ShopLotView[] lots)
    {
        (ProductType, Lots, m_Rows) = (productType, lots, [.. lots.Select(_ => Kit.Row(28))]);
        Kit.Column(28, [heading, .. m_Rows]).Named(productType).Attach(this);
        Spread(false);
    }

    public string ProductType { get; }
    public IReadOnlyList<ShopLotView> Lots { get; }

    /// <summary>Puts the packs below each other, instead of side by side.</summary>
    public void Spread(bool isSpread)
    {
        for (var i = 0; i < m_Rows.Length; i++)
        {
            m_Rows[isSpread ? i : 0].Add(Lots[i].Node);
            m_Rows[i].SetActive(isSpread || i == 0);
            Lots[i].StageHeight = isSpread ? 310 : 430;
        }
    }
}

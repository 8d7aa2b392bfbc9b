using SkiaSharp;

namespace App.Core.Shop;

/// <summary>A pack on sale: its picture, how much is in it, its price.</summary>
public sealed class ShopLotView : Component
{
    private readonly SKColor m_Light;
    private readonly Image m_Image;
    private readonly Text m_Amount;

    public ShopLotView(SKColor light, float height)
    {
        m_Light = light;
        var stage = new Node("Stage").High(height);
        m_Image = stage.Attach(new Image());
        Button.Goods = stage.Attach(new AlphaGroup());
        Kit.Card(Look.CardFill, new Edges(20, 20, 20, 32), 16,
            stage,
            Kit.Text(out m_Amount, Look.Figure.At(130), align: TextAlign.Center),
            Button.Node).Named("Lot").Wide(0).Grow().Attach(this);
    }

    public ProductButton Button { get; } = new(ButtonStyle.Buy with { Height = 140 });

    /// <summary>Fills the card; the picture may be missing.</summary>
    public void Init(Sprite? preview, int amount, ProductsController products, int productId, Action buyAction)
    {
        m_Image.Sprite = new StageSprite(preview, m_Light);
        m_Amount.Content = $"{amount}";
        Button.Node.Name = $"Buy {amount}";
        Button.Init(products, productId, buyAction);
    }
}

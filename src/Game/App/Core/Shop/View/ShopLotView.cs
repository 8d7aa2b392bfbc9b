using SkiaSharp;

namespace App.Core.Shop;

/// <summary>A pack on sale: its picture, how much is in it, its price.</summary>
public sealed class ShopLotView : Component
{
    private readonly SKColor m_Light;
    private readonly Image m_Image;
    private readonly Text m_Amount;
    private readonly ProductButton m_Buy = new(ButtonStyle.Buy with { Height = 140 });

    public ShopLotView(SKColor light, float height = 430)
    {
        m_Light = light;
        var stage = new Node("Stage").High(height);
        m_Image = stage.Attach(new Image());
        m_Buy.Goods = stage.Attach(new AlphaGroup());
        Kit.Card(Look.CardFill, new Edges(20, 20, 20, 32), 16,
            stage,
            Kit.Text(out m_Amount, Look.Figure.At(130), align: TextAlign.Center),
            m_Buy.Node).Named("Lot").Wide(0).Grow().Attach(this);
    }

    public int Amount { get; private set; }
    public bool HasPrice { set => m_Buy.Node.SetActive(value); }
    public bool IsFree => m_Buy.IsFree;
    public void Take() => m_Buy.Buy();

    /// <summary>The picture may be missing.</summary>
    public void Init(Sprite? preview, int amount, ProductsController products, int productId, Action buyAction)
    {
        m_Image.Sprite = new StageSprite(preview, m_Light);
        Amount = amount;
        m_Amount.Content = $"{amount}";
        m_Buy.Node.Name = $"Buy {amount}";
        m_Buy.Init(products, productId, buyAction);
    }
}

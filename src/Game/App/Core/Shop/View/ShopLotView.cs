using SkiaSharp;

namespace App.Core.Shop;

/// <summary>A pack on sale: its picture, how much is in it, its price.</summary>
public sealed class ShopLotView : Component
{
    private readonly SKColor m_Light;
    private readonly Image m_Image;
    private readonly Text m_Amount, m_Price;
    private readonly Button m_Buy;

    public ShopLotView(SKColor light, float height = 430)
    {
        m_Light = light;
        var stage = new Node("Stage").High(height);
        m_Image = stage.Attach(new Image());
        Kit.Card(Look.CardFill, new Edges(20, 20, 20, 32), 16,
            stage,
            Kit.Text(out m_Amount, Look.Figure.At(130), align: TextAlign.Center),
            Kit.Button(out m_Buy, out m_Price, ButtonStyle.Buy with { Height = 140 })).Named("Lot").Wide(0).Grow().Attach(this);
    }

    /// <summary>The picture may be missing.</summary>
    public void Init(Sprite? preview, string price, int amount, Action buyAction)
    {
        m_Image.Sprite = new StageSprite(preview, m_Light);
        (m_Price.Content, m_Amount.Content) = (price, $"{amount}");
        m_Buy.Node.Name = $"Buy {amount}";
        m_Buy.OnClick.Set(buyAction);
    }
}

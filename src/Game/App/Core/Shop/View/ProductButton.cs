using App.Core.SecondNotifier;

namespace App.Core.Shop;

/// <summary>Sells a product of the store. It shows the price; while the product cannot be had again, it rests and says when it can.</summary>
public sealed class ProductButton : Component
{
    private readonly Button m_Button;
    private readonly Text m_Label;
    private ProductsController? m_Products;
    private int m_ProductId;
    private Action? m_Buy;

    public ProductButton(ButtonStyle style) => Kit.Button(out m_Button, out m_Label, style).Attach(this);

    /// <summary>Goods that lie in the dusk while the button rests.</summary>
    public AlphaGroup? Goods { get; set; }

    public void Init(ProductsController products, int productId, Action buy)
    {
        (m_Products, m_ProductId, m_Buy) = (products, productId, buy);
        m_Button.OnClick.ReplaceAll(Buy);
        Refresh();
    }

    /// <summary>Buys, unless the product was taken a moment ago.</summary>
    private void Buy()
    {
        Refresh();
        if (m_Button.Interactable) m_Buy?.Invoke();
    }

    protected override void OnStarted() => EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Refresh);
    protected override void OnEnabled() => Refresh();
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);

    private void Refresh()
    {
        if (m_Products == null) return;
        var wait = m_Products.GetSecondsToWait(m_ProductId);
        m_Button.Interactable = wait <= 0;
        if (Goods != null) Goods.Alpha = wait <= 0 ? 1 : 0.5f;
        m_Label.Content = wait <= 0 ? m_Products.GetProductPrice(m_ProductId) : TimeText.InMinutes(wait);
    }
}

using App.Core.Raid;

namespace App.Core.Shop;

/// The pages of the shop.
public sealed class ShopWindow : WindowView
{
    private readonly Button m_Close;

    public ShopWindow()
    {
        Kit.Page(Node.Named("ShopWindow"), Look.Gold, Kit.Text(Look.Title).Says("shop", "shop/title"), out m_Close, Kit.List(out _, out var rows));
        rows.Add((RaidPage = new RaidShopPage()).Node);
    }

    public RaidShopPage RaidPage { get; }

    public void Init() => m_Close.OnClick.Set(Close);
}

using Material.Icons;

namespace App.Core.Shop;

/// <summary>Says that the store cannot be reached.</summary>
public sealed class ShopNoInternetWindow : WindowView
{
    public ShopNoInternetWindow()
    {
        Kit.Popup(Node,
            Kit.Message(MaterialIconKind.StoreOff, Look.VioletFill,
                Kit.Paragraph(Look.Question).Says("shop", "shop/no_store"),
                Kit.Paragraph(Look.Answer).Says("shop", "shop/no_store_about")),
            Kit.Foot,
            Kit.Button(out var close, ButtonStyle.Brand).Named("Close").Says("shop", "shop/ok"));
        close.OnClick.ReplaceAll(Close);
    }
}

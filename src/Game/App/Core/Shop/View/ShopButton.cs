using Material.Icons;

namespace App.Core.Shop;

/// <summary>Opens the shop, from anywhere.</summary>
public sealed class ShopButton : Component
{
    public ShopButton(float side)
    {
        Kit.RoundButton(out var button, MaterialIconKind.Shopping, Look.CardFill, Look.Gold, side).Named("ShopButton").Attach(this);
        button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<ShopButtonClickSignal>);
    }
}

using Material.Icons;

namespace App.Core.Currency;

/// <summary>The balance, in the head of a window where the player spends it.</summary>
public sealed class BalancePill : Component
{
    public BalancePill()
    {
        Kit.Pill(
            Kit.Tile(MaterialIconKind.Dollar, Look.GreenFill, 76),
            Kit.Text(out var balance, Look.Label.In(Look.Text))).Named("Balance").High(Look.SmallestTap).Attach(this);
        Node.Attach(new SoftCurrencyView(balance));
    }
}

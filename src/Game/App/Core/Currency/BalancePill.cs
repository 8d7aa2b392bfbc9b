using System.Numerics;
using Material.Icons;

namespace App.Core.Currency;

/// <summary>The balance, in the head of a window where the player spends it.</summary>
public sealed class BalancePill : Component, ISoftCurrencyView
{
    private readonly Text m_Balance;

    public BalancePill()
    {
        Kit.Pill(
            Kit.Tile(MaterialIconKind.Dollar, Look.GreenFill, 76),
            Kit.Text(out m_Balance, Look.Label.In(Look.Text))).Named("Balance").High(Look.SmallestTap).Attach(this);
        this.FollowBalance();
    }

    public void SetValue(BigInteger value) => m_Balance.Content = Money.Format(value);
}

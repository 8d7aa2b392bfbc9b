using App.Core.Currency;
using Material.Icons;

namespace App.Core.Items;

/// <summary>Balance to pay things with: money, or the coins of the group.</summary>
public sealed class ItemBalance : Component
{
    private readonly Node m_Money, m_Coins;
    private readonly Image m_Icon;
    private readonly Text m_Count;

    public ItemBalance()
    {
        Kit.Pill(
            Kit.Row(18,
                Kit.Picture(Kit.Sprite(MaterialIconKind.Dollar, Look.GreenFill), 84),
                Kit.Text(out var balance, Look.Label.In(Look.Text)).Named("Balance")).As(out m_Money),
            Kit.Row(18,
                Kit.Picture(out m_Icon, null, 84),
                Kit.Text(out m_Count, Look.Label.In(Look.Text)).Named("Coins")).As(out m_Coins))
            .Named("Money")
            .High(112)
            .Filled(Look.Night.WithAlpha(120))
            .Attach(this);
        m_Money.Attach(new SoftCurrencyView(balance));
    }

    public void Show(IItemCurrency currency)
    {
        m_Money.SetActive(currency is ItemMoney);
        m_Coins.SetActive(currency is ItemCoins);
        (m_Icon.Sprite, m_Count.Content) = (currency.Icon, currency.Format(currency.Value));
    }
}

using App.Core.Currency;

namespace App.Core.Items;

/// <summary>What the player has to pay for things with. Money runs in as it does everywhere.</summary>
public sealed class ItemBalance : Component
{
    private readonly Image m_Icon;
    private readonly Text m_Text;
    private SoftCurrencyView? m_Money;

    public ItemBalance() =>
        Kit.Pill(
            Kit.Picture(out m_Icon, null, 84),
            Kit.Text(out m_Text, Look.Label.In(Look.Text)).Named("Balance"))
            .Named("Money")
            .High(112)
            .Filled(Look.Night.WithAlpha(120))
            .Attach(this);

    public void Show(IItemCurrency currency)
    {
        m_Icon.Sprite = currency.Icon;
        if (currency is ItemMoney) m_Money ??= Node.Attach(new SoftCurrencyView(m_Text));
        else m_Text.Content = currency.Format(currency.Value);
    }
}

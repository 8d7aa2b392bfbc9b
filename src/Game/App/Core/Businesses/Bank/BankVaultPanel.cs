using App.Core.Currency;
using SkiaSharp;

namespace App.Core.Businesses;

/// What lies in the vault, and how much of it is lent.
public sealed class BankVaultPanel : WindowView
{
    private readonly SoftCurrencyFormatter m_Formatter = new();
    private readonly Text m_CurrentFunds, m_MaxTotalFunds, m_CurrentCreditTurnover, m_CreditRate;
    private readonly Slider m_Fullness, m_Lent;

    public BankVaultPanel()
    {
        var vault = Kit.Scene(new SceneSprite().With(new Fill(new(0xC0, 0x6A, 0x2E), new(0x4E, 0x1E, 0x50))).Rays(SKColors.White.WithAlpha(46), 1072, 230, 900)
            .Glow(Look.Gold.WithAlpha(150), 1072, 230, 420).With(AssetCatalog.Picture("ingots"), 872, 10, 400).Spark(Look.Text, 1140, 74, 52), Look.Orange, 616);
        Kit.Drawer(Node.Named("BankVaultPanel"), Kit.Text(Look.Title).Says(Bank.Texts, "bank/vault"), out var closeButton,
            vault.Holding(
                Kit.Column(12,
                    Kit.Text(Look.Value.In(Look.Text)).Says(Bank.Texts, "bank/in_vault"),
                    Kit.Text(out m_CurrentFunds, Look.Figure.At(124)),
                    Kit.Text(out m_MaxTotalFunds, Look.Value.In(Look.Text.WithAlpha(200)))).Sized(800, 360).At(0, 1, 58, -54),
                Kit.Bar(out m_Fullness, Look.GoldFill, 84).AtBottom(92, 66, 50)),
            Kit.Card(Look.PlainFill, new Edges(58, 36), 26,
                Kit.Row(20, Kit.Text(Look.Heading).Says(Bank.Texts, "bank/lent").Wide(0).Grow(), Kit.Text(out m_CurrentCreditTurnover, Look.Title)),
                Kit.Bar(out m_Lent, new Fill(Look.Green, Look.Teal, 0), 52),
                Kit.Row(20, Kit.Text(Look.Label).Says(Bank.Texts, "bank/share").Wide(0).Grow(), Kit.Text(out m_CreditRate, Look.Title.In(Look.Green)))));
        closeButton.OnClick.Set(Close);
    }

    public void UpdateInterface(BankViewConfig figures)
    {
        m_CurrentFunds.Content = m_Formatter.FormatWithStrip(figures.VaultValue);
        m_MaxTotalFunds.Content = "/ " + m_Formatter.FormatWithStrip(figures.VaultCapacity);
        m_CurrentCreditTurnover.Content = m_Formatter.FormatWithStrip(figures.TotalInCredits);
        m_CreditRate.Content = BankRatesPanel.Percent((double)figures.CreditTurnoverRate);
        m_Fullness.Value = (float)((double)figures.VaultValue / (double)figures.VaultCapacity);
        m_Lent.Value = (float)figures.CreditTurnoverRate;
    }
}

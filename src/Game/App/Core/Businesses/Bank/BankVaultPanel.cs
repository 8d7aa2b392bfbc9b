namespace App.Core.Businesses;

/// <summary>The panel that tells what lies in the vault, and how much of it is lent.</summary>
public sealed class BankVaultPanel : FurtherWindow<Bank>
{
    private readonly Text m_CurrentFunds, m_MaxTotalFunds, m_CurrentCreditTurnover, m_CreditRate;
    private readonly Slider m_Fullness, m_Lent;
    private readonly Panel m_Scene;

    public BankVaultPanel()
    {
        m_Scene = Kit.Scene(null, Look.Orange, 640).As(out var vault).Get<Panel>()!;
        Kit.Drawer(Node.Named("BankVaultPanel"), Look.Gold, AssetCatalog.Picture("safe"),
            Kit.Text(Look.Title).Says(Bank.Texts, "bank/vault"),
            out var closeButton,
            vault.Holding(
                Kit.Column(12,
                    Kit.Text(Look.Value.In(Look.Text)).Says(Bank.Texts, "bank/in_vault"),
                    Kit.Text(out m_CurrentFunds, Look.Figure.At(124)),
                    Kit.Text(out m_MaxTotalFunds, Look.Value.In(Look.Text.WithAlpha(200)))).Sized(800, 360).At(0, 1, 58, -54),
                Kit.Bar(out m_Fullness, Look.GoldFill with { Angle = 0 }, 84).AtBottom(92, 66, 50)),
            Kit.Card(Look.RaisedFill, new Edges(58, 36), 26,
                Kit.Row(20,
                    Kit.Text(Look.Heading).Says(Bank.Texts, "bank/lent").Wide(0).Grow(),
                    Kit.Text(out m_CurrentCreditTurnover, Look.Title)),
                Kit.Bar(out m_Lent, new Fill(Look.Green, Look.Teal, 0), 52),
                Kit.Row(20,
                    Kit.Text(Look.Label).Says(Bank.Texts, "bank/share").Wide(0).Grow(),
                    Kit.Text(out m_CreditRate, Look.Title.In(Look.Green)))));
        closeButton.OnClick.ReplaceAll(Close);
    }

    public override void Show() => UpdateInterface(Business.GetConfig());

    private void UpdateInterface(BankViewConfig figures)
    {
        m_CurrentFunds.Content = Money.FormatWithStrip(figures.VaultValue);
        m_MaxTotalFunds.Content = "/ " + Money.FormatWithStrip(figures.VaultCapacity);
        m_CurrentCreditTurnover.Content = Money.FormatWithStrip(figures.TotalInCredits);
        m_CreditRate.Content = figures.CreditTurnoverRate.ToString("P2", System.Globalization.CultureInfo.InvariantCulture);
        m_Fullness.Value = (float)((double)figures.VaultValue / (double)figures.VaultCapacity);
        m_Lent.Value = (float)figures.CreditTurnoverRate;
        m_Scene.Picture = Treasure(m_Fullness.Value);
    }

    /// <summary>The gold on the bar that tells how full the vault is.</summary>
    private static SceneSprite Treasure(float fullness)
    {
        var (gold, side) = BankView.Gold(fullness);
        return new SceneSprite().With(new Fill(new(0xD0, 0x72, 0x2E), new(0x52, 0x1E, 0x54)))
            .Rays(Look.Spark.WithAlpha(60), 1060, 300, 1000).Glow(Look.Gold.WithAlpha(170), 1060, 300, 460)
            .Standing(gold, 1060, 470, 470 * side)
            .Spark(Look.Spark, 1230, 120, 76).Spark(Look.Spark, 930, 92, 52);
    }
}

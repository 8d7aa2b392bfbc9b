using System.Numerics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The panel that tells what came in and what went out.</summary>
public sealed class BankLastInfoPanel : FurtherWindow<Bank>
{
    private readonly Text m_DepositorsMoney, m_ProceedsFromLoans, m_PaymentsToDepositors;
    private readonly Slider m_Earned, m_Savings, m_Paid;

    public BankLastInfoPanel()
    {
        Kit.Drawer(Node.Named("BankLastInfoPanel"), Look.Violet, AssetCatalog.Picture("contract"),
            Kit.Text(Look.Title).Says(Bank.Texts, "bank/period"),
            out var closeButton,
            Figure("coins", "earned", Look.Green, out m_DepositorsMoney, out m_Earned),
            Figure("safe", "savings", Look.Teal, out m_ProceedsFromLoans, out m_Savings),
            Figure("cash", "paid", Look.Red, out m_PaymentsToDepositors, out m_Paid));
        closeButton.OnClick.ReplaceAll(Close);
    }

    private static Node Figure(string picture, string key, SKColor color,
        out Text sum, out Slider bar) => Kit.Card(Look.RaisedFill, new Edges(28, 28, 48, 28), 0,
        Kit.Row(48,
            Kit.Picture(new StageSprite(new FittedSprite(AssetCatalog.Picture(picture)), color.Mix(Look.Night, 0.12), 0.75f), 318),
            Kit.Column(12,
                Kit.Text(Look.Value.In(Look.Text.WithAlpha(220))).Says(Bank.Texts, "bank/" + key),
                Kit.Text(out sum, Look.Figure.In(color)),
                Kit.Bar(out bar, new Fill(color, color.Mix(SKColors.White, 0.35), 0), 38)).Wide(0).Grow())).Named(key);

    public override void Show() => UpdateInterface(Business.GetConfig());

    private void UpdateInterface(BankViewConfig figures)
    {
        var most = BigInteger.Max(1, BigInteger.Max(figures.IncomeFromCredits, BigInteger.Max(figures.PayingFromInvestors, figures.PayingToInvestors)));
        Show(m_DepositorsMoney, m_Earned, "+ ", figures.IncomeFromCredits);
        Show(m_ProceedsFromLoans, m_Savings, "+ ", figures.PayingFromInvestors);
        Show(m_PaymentsToDepositors, m_Paid, "- ", figures.PayingToInvestors);

        void Show(Text text, Slider bar, string sign, BigInteger sum) =>
            (text.Content, bar.Value) = (sign + Money.FormatWithStrip(sum), (float)((double)sum / (double)most));
    }
}

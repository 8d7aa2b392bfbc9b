using System.Globalization;
using Material.Icons;

namespace App.Core.Businesses;

/// What savers get and borrowers pay, for the next period.
public sealed class BankRatesPanel : WindowView
{
    private readonly Text m_DepositRates, m_CreditRates, m_When;
    private readonly Slider m_DepositSlider, m_CreditSlider;
    private readonly Text[] m_Bounds = new Text[4];
    private readonly Button m_SaveButton, m_CloseButton;
    private Bank? m_Business;

    public BankRatesPanel() => Kit.Drawer(Node.Named("BankRatesPanel"), Kit.Text(Look.Title).Says(Bank.Texts, "bank/rates"), out m_CloseButton,
        Rate("bank/deposit", new Fill(Look.Orange, Look.Pink, 0), out m_DepositRates, out m_DepositSlider, out m_Bounds[0], out m_Bounds[1]),
        Rate("bank/credit", new Fill(Look.Green, Look.Teal, 0), out m_CreditRates, out m_CreditSlider, out m_Bounds[2], out m_Bounds[3]),
        Kit.Well(Kit.Icon(MaterialIconKind.TimerOutline, 64, Look.Gold), Kit.Text(Look.Label.In(Look.Text)).Says(Bank.Texts, "bank/from_next").Wide(0).Grow(), Kit.Text(out m_When, Look.Value.In(Look.Gold))).Named("When"),
        Kit.Button(out m_SaveButton, ButtonStyle.Buy with { Height = 228 }).Named("Save").Says(Bank.Texts, "bank/save"));

    private static Node Rate(string key, Fill fill, out Text rate, out Slider slider, out Text least, out Text most) => Kit.Card(Look.PlainFill, new Edges(53, 36, 53, 44), 12,
        Kit.Row(36,
            Kit.Tile(MaterialIconKind.PercentCircleOutline, fill, 120),
            Kit.Text(Look.Heading).Says(Bank.Texts, key).Wide(0).Grow(),
            Kit.Text(out rate, Look.Figure.At(140)).Named("Rate")),
        Kit.Slider(out slider, fill),
        Kit.Row(0, Kit.Text(out least, Look.Label).Grow(), Kit.Text(out most, Look.Label, align: TextAlign.Right)),
        Kit.Paragraph(out _, Look.Body).Apart(8).Says(Bank.Texts, key + "_about")).Named(key);

    public void Init(BankRatesDto rates)
    {
        SetBounds(m_DepositSlider, rates.MinDepositRate, rates.MaxDepositRate, m_Bounds[0], m_Bounds[1]);
        SetBounds(m_CreditSlider, rates.MinCreditRate, rates.MaxCreditRate, m_Bounds[2], m_Bounds[3]);
        m_DepositSlider.OnChanged.Add(rate => m_DepositRates.Content = Percent(rate));
        m_CreditSlider.OnChanged.Add(rate => m_CreditRates.Content = Percent(rate));
        m_CloseButton.OnClick.Set(Close);
        m_SaveButton.OnClick.Set(() =>
        {
            if (m_Business != null) EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(m_Business, Exact(m_DepositSlider.Value), Exact(m_CreditSlider.Value)));
            Close();
        });
    }

    /// With what was chosen last, which may not count yet.
    public void Prepare(Bank bank)
    {
        m_Business = bank;
        (m_DepositSlider.Value, m_CreditSlider.Value) = ((float)bank.Data.NextDepositRate, (float)bank.Data.NextCreditRate);
        (m_DepositRates.Content, m_CreditRates.Content) = (Percent(m_DepositSlider.Value), Percent(m_CreditSlider.Value));
        ShowTime();
    }

    public void ShowTime() =>
        m_When.Content = TimeText.Of(m_Business!.Data.NextUpdateDate - Utils.Timer.TimeMaster.UnixNow);

    private static void SetBounds(Slider slider, decimal min, decimal max, Text least, Text most)
    {
        (slider.Max, slider.Min) = ((float)max, (float)min);
        (least.Content, most.Content) = ($"{(double)min * 100:0.##} %", $"{(double)max * 100:0.##} %");
    }

    internal static string Percent(double rate) => rate.ToString("P2", CultureInfo.InvariantCulture);
    private static decimal Exact(float rate) => (decimal)Math.Round((double)rate, 4);
}

using System.Globalization;

namespace App.Core.Businesses;

/// <summary>The panel that sets what savers get and borrowers pay in the next period.</summary>
public sealed class BankRatesPanel : FurtherWindow<Bank>
{
    private readonly Text m_DepositRates, m_CreditRates;
    private readonly Slider m_DepositSlider, m_CreditSlider;
    private readonly Text[] m_Bounds = new Text[4];
    private readonly Button m_SaveButton, m_CloseButton;

    public BankRatesPanel() => Kit.Drawer(Node.Named("BankRatesPanel"), Look.Teal,
        AssetCatalog.Picture("bank-percent"),
        Kit.Text(Look.Title).Says(Bank.Texts, "bank/rates"),
        out m_CloseButton,
        Rate("percent_savers", "bank/deposit", new Fill(Look.Orange, Look.Pink, 0), out m_DepositRates, out m_DepositSlider, out m_Bounds[0], out m_Bounds[1]),
        Rate("percent_borrowers", "bank/credit", new Fill(Look.Green, Look.Teal, 0), out m_CreditRates, out m_CreditSlider, out m_Bounds[2], out m_Bounds[3]),
        Kit.Paragraph(Look.Body).Says(Bank.Texts, "bank/delay"),
        Kit.Foot,
        Kit.Button(out m_SaveButton, ButtonStyle.Buy with { Height = 228 }).Named("Save").Says(Bank.Texts, "bank/save"));

    private static Node Rate(string picture, string key, Fill fill, out Text rate,
        out Slider slider, out Text least, out Text most) => Kit.Card(Look.RaisedFill, new Edges(53, 36, 53, 44), 12,
        Kit.Row(36,
            Kit.Picture(AssetCatalog.Picture(picture), 144),
            Kit.Text(Look.Heading).Says(Bank.Texts, key).Wide(0).Grow(),
            Kit.Text(out rate, Look.Figure.At(140)).Named("Rate")),
        Kit.Slider(out slider, fill),
        Kit.Row(40, End(out least, TextAlign.Left, key + "_low"), End(out most, TextAlign.Right, key + "_high"))).Named(key);

    /// <summary>One end of a slider, and what one gets there.</summary>
    private static Node End(out Text bound, TextAlign align, string key) =>
        Kit.Column(0,
            Kit.Text(out bound, Look.Label.In(Look.Text), align: align),
            Kit.Paragraph(Look.Body, align: align).Says(Bank.Texts, key)).Wide(0).Grow();

    public void Init(BankRatesDto rates)
    {
        SetBounds(m_DepositSlider, rates.MinDepositRate, rates.MaxDepositRate, m_Bounds[0], m_Bounds[1]);
        SetBounds(m_CreditSlider, rates.MinCreditRate, rates.MaxCreditRate, m_Bounds[2], m_Bounds[3]);
        m_DepositSlider.OnChanged.Add(OnChangeDepositRate);
        m_CreditSlider.OnChanged.Add(OnChangeCreditRate);
        m_CloseButton.OnClick.ReplaceAll(Close);
        m_SaveButton.OnClick.ReplaceAll(OnSaveButtonClicked);
    }

    /// <summary>Begins with what was chosen last, which may not count yet.</summary>
    public void Prepare()
    {
        (m_DepositSlider.Value, m_CreditSlider.Value) = ((float)Business.Data.NextDepositRate, (float)Business.Data.NextCreditRate);
        OnChangeDepositRate(m_DepositSlider.Value);
        OnChangeCreditRate(m_CreditSlider.Value);
    }

    private void OnChangeDepositRate(float rate) => m_DepositRates.Content = Percent(rate);
    private void OnChangeCreditRate(float rate) => m_CreditRates.Content = Percent(rate);

    private void OnSaveButtonClicked()
    {
        EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(
            new(Business, Exact(m_DepositSlider.Value), Exact(m_CreditSlider.Value)));
        Close();
    }

    private static void SetBounds(Slider slider, decimal min, decimal max, Text least, Text most)
    {
        (slider.Max, slider.Min) = ((float)max, (float)min);
        (least.Content, most.Content) = (Percent(slider.Min), Percent(slider.Max));
    }

    private static string Percent(float rate) => rate.ToString("P2", CultureInfo.InvariantCulture);
    private static decimal Exact(float rate) => (decimal)Math.Round((double)rate, 4);
}

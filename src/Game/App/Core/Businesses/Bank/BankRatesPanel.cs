using Material.Icons;

namespace App.Core.Businesses;

/// <summary>What savers get and borrowers pay, for the next period.</summary>
public sealed class BankRatesPanel : WindowView
{
    private readonly Text m_DepositRates, m_CreditRates, m_Income, m_When;
    private readonly Slider m_DepositSlider, m_CreditSlider;
    private readonly Text[] m_Bounds = new Text[4];
    private readonly Button m_SaveButton, m_CloseButton;
    private readonly Node m_News;
    private Bank? m_Business;

    public BankRatesPanel() => Kit.Drawer(Node.Named("BankRatesPanel"), Look.Teal,
        AssetCatalog.Picture("bank-percent"),
        Kit.Text(Look.Title).Says(Bank.Texts, "bank/rates"),
        out m_CloseButton,
        Rate("percent_savers", "bank/deposit", new Fill(Look.Orange, Look.Pink, 0), out m_DepositRates, out m_DepositSlider, out m_Bounds[0], out m_Bounds[1]),
        Rate("percent_borrowers", "bank/credit", new Fill(Look.Green, Look.Teal, 0), out m_CreditRates, out m_CreditSlider, out m_Bounds[2], out m_Bounds[3]),
        Kit.Row(24,
            Kit.Column(0,
                Kit.Text(Look.Label).Says("general", "income_per_hour"),
                // The line's place is kept: nothing moves under the player's finger.
                new Node("When").High(64).Holding(Kit.Row(14, Align.Start,
                    Kit.Icon(MaterialIconKind.TimerOutline, 52, Look.Gold),
                    Kit.Text(out m_When, Look.Label.In(Look.Gold))).Fills().As(out m_News))).Wide(0).Grow(),
            Kit.Text(out m_Income, Look.Figure, align: TextAlign.Right).Named("Income")),
        Kit.Button(out m_SaveButton, ButtonStyle.Buy with { Height = 228 }).Named("Save").Says(Bank.Texts, "bank/save"));

    private static Node Rate(string picture, string key, Fill fill, out Text rate,
        out Slider slider, out Text least, out Text most) => Kit.Card(Look.RaisedFill, new Edges(53, 36, 53, 44), 12,
        Kit.Row(36,
            Kit.Picture(AssetCatalog.Picture(picture), 144),
            Kit.Text(Look.Heading).Says(Bank.Texts, key).Wide(0).Grow(),
            Kit.Text(out rate, Look.Figure.At(140)).Named("Rate")),
        Kit.Slider(out slider, fill),
        Kit.Row(40, End(out least, TextAlign.Left, key + "_low"), End(out most, TextAlign.Right, key + "_high"))).Named(key);

    /// <summary>What one gets there.</summary>
    private static Node End(out Text bound, TextAlign align, string key) =>
        Kit.Column(0,
            Kit.Text(out bound, Look.Label.In(Look.Text), align: align),
            Kit.Text(Look.Body, align: align).Says(Bank.Texts, key)).Wide(0).Grow();

    public void Init(BankRatesDto rates)
    {
        SetBounds(m_DepositSlider, rates.MinDepositRate, rates.MaxDepositRate, m_Bounds[0], m_Bounds[1]);
        SetBounds(m_CreditSlider, rates.MinCreditRate, rates.MaxCreditRate, m_Bounds[2], m_Bounds[3]);
        m_DepositSlider.OnChanged.Add(rate => Show(m_DepositRates, rate));
        m_CreditSlider.OnChanged.Add(rate => Show(m_CreditRates, rate));
        m_CloseButton.OnClick.Set(Close);
        m_SaveButton.OnClick.Set(() =>
        {
            if (m_Business != null)
                EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(
                    new(m_Business, Exact(m_DepositSlider.Value), Exact(m_CreditSlider.Value)));
            Close();
        });

        void Show(Text text, float rate)
        {
            text.Content = PercentText.Of(rate * 100);
            if (m_Business != null) ShowTime();
        }
    }

    /// <summary>With what was chosen last, which may not count yet.</summary>
    public void Prepare(Bank bank)
    {
        m_Business = bank;
        (m_DepositSlider.Value, m_CreditSlider.Value) = ((float)bank.Data.NextDepositRate, (float)bank.Data.NextCreditRate);
        (m_DepositRates.Content, m_CreditRates.Content) = (PercentText.Of(m_DepositSlider.Value * 100), PercentText.Of(m_CreditSlider.Value * 100));
        ShowTime();
    }

    /// <summary>What these rates bring, and when.</summary>
    public void ShowTime()
    {
        var (deposit, credit) = (Exact(m_DepositSlider.Value), Exact(m_CreditSlider.Value));
        var income = m_Business!.GetIncomeWith(deposit, credit);
        m_Income.Content = Money.FormatWithSign(income);
        m_Income.Color = income.Sign < 0 ? Look.Red : Look.Green;
        var start = m_Business.GetStartOf(deposit, credit);
        m_News.SetActive(start != null);
        if (start is { } date) m_When.Content = TranslationManager.Format("bank/starts_in", Bank.Texts, TimeText.Of(date - Utils.Timer.TimeMaster.UnixNow));
    }

    private static void SetBounds(Slider slider, decimal min, decimal max, Text least, Text most)
    {
        (slider.Max, slider.Min) = ((float)max, (float)min);
        (least.Content, most.Content) = (PercentText.Of((double)min * 100), PercentText.Of((double)max * 100));
    }

    private static decimal Exact(float rate) => (decimal)Math.Round((double)rate, 4);
}

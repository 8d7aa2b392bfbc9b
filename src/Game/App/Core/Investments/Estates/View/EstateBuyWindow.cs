using App.Core.Currency;
using App.Core.UI;

namespace App.Core.Investments.Estates;

/// <summary>An estate on sale: what it brings, what can be built on it, and what it costs.</summary>
public sealed class EstateBuyWindow : WindowView
{
    private const double SecondsOfJoy = 1.8;

    private readonly Panel m_Head;
    private readonly Text m_Location, m_Income, m_Reason;
    private readonly EstateUpgradesRow m_Upgrades = new(150);
    private readonly PriceButton m_Buy;
    private readonly Button m_Close, m_Accept;
    private readonly Node m_Deal, m_Yours;
    private readonly Particles m_Confetti;
    private string m_Id = "";

    public EstateBuyWindow()
    {
        Kit.Window(Node.Named("EstateBuyWindow"), out m_Head, 1010, out m_Close,
            Kit.Row(Look.Gap, Kit.Text(out m_Location, Look.Title).Named("Location").Grow()),
            Kit.Text(Look.Heading.In(Look.Green)).Says("estates", "estate/yours").As(out m_Yours),
            Kit.Column(24,
                Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green)),
                Kit.Paragraph(out m_Reason, Look.Label).Named("Reason")).As(out m_Deal),
            Kit.Text(Look.Label).Says("estates", "estate/can_be_built"),
            m_Upgrades.Node,
            Kit.Space(10),
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy")).Node,
            Kit.Button(out m_Accept, ButtonStyle.Reward with { Height = 230 }).Named("Accept").Says("skipit", "skipit/accept"));
        m_Accept.OnClick.Set(Close);
        m_Confetti = m_Head.Node.Add(new Node("Confetti").At(0.5f, 0.5f)).Attach(Celebration.Confetti(SecondsOfJoy));
    }

    public void Init(IEventManager eventManager)
    {
        m_Close.OnClick.Set(Close);
        m_Buy.Button.Node.Name = "Buy";
        m_Buy.Button.OnClick.Set(() => eventManager.TriggerEvent<BuyEstateSignal, string>(m_Id));
    }

    public void UpdateInterface(EstateInfo estate)
    {
        m_Id = estate.Estate.Id;
        m_Deal.SetActive(!estate.IsOwned);
        m_Buy.Node.SetActive(!estate.IsOwned);
        m_Yours.SetActive(estate.IsOwned);
        m_Accept.Node.SetActive(estate.IsOwned);
        m_Head.Picture = new EstatePortrait(estate.Picture);
        m_Location.Content = estate.Location;
        m_Income.ShowGain(estate.IncomePerHour);
        m_Reason.Content = TranslationManager.TranslateRaw("estate/lasts", "estates");
        m_Upgrades.Show(estate.Upgrades);
        m_Buy.Price = estate.Price;
    }

    /// <summary>The new house has the window to itself until the player goes on, also when it was bought on the map.</summary>
    public void Celebrate(EstateInfo estate)
    {
        var isNew = true;
        if (IsActive) Show();
        else Open(Show);

        void Show()
        {
            UpdateInterface(estate);
            // Who comes back from another window has seen it.
            if (!isNew) return;
            isNew = false;
            Celebration.Large(m_Head.Node);
            m_Confetti.Play();
        }
    }
}

using App.Core.Currency;

namespace App.Core.Investments.Estates;

/// <summary>An estate on sale: what it brings, what can be built on it, and what it costs.</summary>
public sealed class EstateBuyWindow : WindowView
{
    private readonly Panel m_Head;
    private readonly Text m_Location, m_Income;
    private readonly EstateUpgradesRow m_Upgrades = new(150);
    private readonly PriceButton m_Buy;
    private readonly Button m_Close;
    private string m_Id = "";

    public EstateBuyWindow() =>
        Kit.Window(Node.Named("EstateBuyWindow"), out m_Head, 1010, out m_Close,
            Kit.Text(out m_Location, Look.Title).Named("Location"),
            Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green)),
            Kit.Paragraph(Look.Label).Says("estates", "estate/lasts"),
            Kit.Text(Look.Label).Says("estates", "estate/can_be_built"),
            m_Upgrades.Node,
            Kit.Space(10),
            Kit.Foot,
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy")).Node);

    public void Init(IEventManager eventManager)
    {
        m_Close.OnClick.ReplaceAll(Close);
        m_Buy.Button.Node.Name = "Buy";
        m_Buy.Button.OnClick.ReplaceAll(() => eventManager.TriggerEvent<BuyEstateSignal, string>(m_Id));
    }

    public void UpdateInterface(EstateInfo estate)
    {
        m_Id = estate.Estate.Id;
        m_Head.Picture = new EstatePortrait(estate.Picture);
        m_Location.Content = estate.Location;
        m_Income.Content = Money.Format(estate.IncomePerHour);
        m_Upgrades.Show(estate.Upgrades);
        m_Buy.Price = estate.Price;
    }
}

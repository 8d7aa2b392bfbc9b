/*
 * Lists the sponsors on offer to a club and reports the one that is clicked. Show hands each offer
 * to a panel along with the club's rating, which the panel uses only for its colours. A click
 * travels from the panel through the callback given to its constructor, and the window raises it
 * as a signal together with the club.
 */
namespace App.Core.Businesses;

/// <summary>The firms that would sponsor a club; the best want a better one.</summary>
public sealed class BasketballContractsView : BasketballWindow
{
    private readonly ScrollView m_Scroll;
    private readonly ShortList<BasketballContractPanel> m_Panels;

    public BasketballContractsView()
    {
        Kit.Page(
            Node.Named("BasketballContractsView"),
            Look.Green,
            Kit.Text(Look.Title).Says(BasketballClub.Texts, "basketball/new_contract"),
            out CloseButton,
            Kit.List(out m_Scroll, out var rows, 30, new Edges(0, 0, 0, 90)));
        m_Panels = new(rows, () => new BasketballContractPanel(
            contract => EventManagerWithContextClean.Trigger<ChooseBasketballContractSignal, ChooseBasketballContractInfo>(new(Business, contract))));
    }

    public override void Prepare() => m_Scroll.VerticalPosition = 1;

    public override void Show()
    {
        // Read once, so that all panels of one pass are measured against the same rating.
        var rating = Business.Rating;
        m_Panels.Show([.. Business.ContractOffers], (panel, offer) => panel.Show(offer, rating));
    }
}

/// <summary>A sponsor, what he pays, and from which rating on.</summary>
public sealed class BasketballContractPanel : Component
{
    private readonly Image m_Mark;
    private readonly Text m_Name, m_Payment, m_Rating, m_Duration;
    /// <summary>
    /// Set by Show, which has to run before the button can report a contract.
    /// </summary>
    private BasketballClubContractDto m_Contract = null!;

    public BasketballContractPanel(Action<BasketballClubContractDto> onClick)
    {
        Kit.Entry(out var button, 300, Kit.Picture(out m_Mark, null, 244),
            [Kit.Text(out m_Name, Look.Heading).Named("Name"), Kit.Text(out m_Payment, Look.Value)],
            Kit.Column(2,
                BasketballLook.From(out m_Rating, Look.Heading),
                Kit.Text(out m_Duration, Look.Label, align: TextAlign.Right))).Attach(this);
        // The field is read at the time of the click, so a panel that is shown again with another
        // offer reports the new one.
        button.OnClick.ReplaceAll(() => onClick(m_Contract));
    }

    public void Show(BasketballClubContractDto contract, int rating)
    {
        m_Contract = contract;
        // The least rating itself is enough: an offer from 50 on is open at 50 and closed at 49.
        var isOpen = rating >= contract.MinRating;
        m_Mark.Sprite = BasketballLook.Mark(contract);
        (m_Name.Content, m_Rating.Content) = (contract.Name, $"{contract.MinRating}+");
        // The duration is held in seconds and shown in hours: 7200 becomes 2.
        m_Duration.Content = new TimeLocalizer().Localize(contract.Duration / 3600);
        m_Payment.Content = BasketballLook.AnHour(contract);
        m_Payment.Color = isOpen ? Look.Green : Look.Dim;
        m_Rating.Color = isOpen ? Look.Text : Look.Red;
        m_Mark.Color = isOpen ? SkiaSharp.SKColors.White : new SkiaSharp.SKColor(0x90, 0x90, 0xA8);
    }
}

using App.Core.SkipIt;

namespace App.Core.Cards;

/// <summary>All cards: those of running offers, then the others in two columns.</summary>
public sealed class CardsShopWindow : WindowView
{
    private readonly Node m_OfferCardsParent, m_SimpleCardsParent;
    private readonly ScrollView m_ScrollRect;
    private readonly Dictionary<int, ICardView> m_CardsViewMap = [];

    public CardsShopWindow()
    {
        Kit.Page(Node.Named("CardsShopWindow"), Look.Violet,
            Kit.Row(28,
                Kit.Title(
                    Kit.Text(Look.Title).Says(CardsConstants.LocalizationKey, "card/title"),
                    Kit.Text(Look.Body).Says(CardsConstants.LocalizationKey, "card/about")).Grow(),
                SkipItCurrencyView.Pill().High(122)),
            out var close,
            // The light of an offer reaches beyond its card.
            Kit.List(out m_ScrollRect, out var rows, 60, new Edges(0, 36, 0, 0)));
        close.OnClick.ReplaceAll(Close);
        var offers = Kit.Column(Look.Gap).Named("Offers");
        var cards = new Node("Cards");
        cards.Attach(new Grid { Columns = 2, CellSize = new(CardView.Width, CardView.Height + CardView.Foot), Spacing = new(Look.Gap, 50) });
        rows.Holding(offers.As(out m_OfferCardsParent), cards.As(out m_SimpleCardsParent),
            Kit.Paragraph(Look.Body).Says(CardsConstants.LocalizationKey, "card/goal"),
            Kit.Space(60));
    }

    public Node OfferCardsParent => m_OfferCardsParent;
    public Node SimpleCardsParent => m_SimpleCardsParent;

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        m_ScrollRect.VerticalPosition = 1;
    }

    public void AddCardMaps(IReadOnlyDictionary<int, ICardView> views)
    {
        foreach (var (id, view) in views) m_CardsViewMap[id] = view;
    }

    public void SetActiveOfferContainer(bool isActive) => m_OfferCardsParent.SetActive(isActive);

    public void UpdateView()
    {
        foreach (var view in m_CardsViewMap.Values) view.UpdateView();
    }

    public void UpdateSkipItStatus(bool haveSkipIts)
    {
        foreach (var view in m_CardsViewMap.Values.OfType<AdsCardView>()) view.SetSkipItStatus(haveSkipIts);
    }
}

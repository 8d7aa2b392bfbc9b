using App.Core.Alerts;
using Material.Icons;

namespace App.Core.Cards;

/// <summary>Card in the list, under a lock until it is won, with the button that makes it the player's own.</summary>
public abstract class CardView : Component, ICardView
{
    public const float Width = 647, Height = Width * 324 / 512, Foot = FootGap + SmallButton;
    /// <summary>Same radius as in the drawings, whose edge is a line of light.</summary>
    private const float Radius = Width * 32 / 512;
    private static readonly Fill s_dusk = new(new(0x0B, 0x10, 0x26, 60), new(0x0B, 0x10, 0x26, 150));

    private readonly Text m_TypeText;
    private readonly Node m_LockedPanel, m_Face;
    private CardStateResolver m_States = null!;

    protected CardView(string name)
    {
        Node.Named(name);
        m_Face = Kit.Frame(Look.CardFill, Radius, 20, catchesTaps: true).Named("Card").Sized(Width, Height).Holding(
            Kit.Frame(s_dusk, Radius).Named("Locked").Fills().Holding(
                Kit.Frame(Look.PlainFill, 64, 12)
                    .Square(128)
                    .At(0.5f, 0.5f)
                    .Holding(Kit.Icon(MaterialIconKind.Lock, 64, Look.Text).At(0.5f, 0.5f))).As(out m_LockedPanel),
            Kit.Text(out m_TypeText, Look.Value).AtBottom(90, 46, 48));
        UseButton = Kit.Button(out var use, out var label, ButtonStyle.Plain with { Height = SmallButton })
            .Named("Use")
            .Says(CardsConstants.LocalizationKey, "card/use")
            .Wide(230);
        use.OnClick.ReplaceAll(SetAsMainButtonOnClick);
        label.Size = 46;
        m_Face.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.At(1, 1, 12, 12));
    }

    protected const float SmallButton = 116, FootGap = 32;
    protected Node Face => m_Face;
    protected Node UseButton { get; }
    protected ICard Card { get; private set; } = null!;
    public AlertBadge AlertBadge { get; }

    protected void Init(ICard card, CardStateResolver states)
    {
        (Card, m_States) = (card, states);
        m_Face.Get<Panel>()!.Picture = card.GetSprite();
        (m_TypeText.Content, m_TypeText.Color) = (card.GetCardType(), card.GetTextColor());
        UpdateView();
    }

    public void UpdateView()
    {
        var state = m_States.GetState(Card);
        Node.SetActive(state != CardStates.Hidden);
        if (state == CardStates.Hidden) return;
        m_Face.Marked(state == CardStates.IsMain ? Look.Green : null);
        m_Face.Get<Panel>()!.Shadow = state == CardStates.IsMain ? Shadow.Around(Look.Green) : Shadow.Soft(20);
        m_LockedPanel.SetActive(state == CardStates.Locked);
        UseButton.SetActive(state == CardStates.Available);
        Show(state);
    }

    protected abstract void Show(string state);

    private void SetAsMainButtonOnClick()
    {
        if (m_States.GetState(Card) == CardStates.Available) EventManagerWithContextClean.Trigger<UseCardAsMainSignal, ICard>(Card);
    }
}

using App.Core.Alerts;
using Material.Icons;

namespace App.Core.Cards;

/// <summary>The player's own card, with a name on it. A tap opens all cards.</summary>
public sealed class MainCardView : Component
{
    public const float Height = 480;
    private const float Width = 1334, Hidden = 150;

    private readonly Panel m_Card;
    private readonly Text m_BankText, m_NameText;
    private readonly Image m_Waves, m_EditButtonImage;
    private readonly Node m_Particles;

    public MainCardView()
    {
        var frame = Kit.ButtonFrame(out var button, Look.VioletFill, Height, Look.CardRadius).Fills();
        m_Card = frame.Get<Panel>()!;
        Node.Named("MainCard").High(Height).Holding(frame.Holding(
            Kit.Picture(new SceneSprite().Spark(Look.Text, 60, 50, 60).Spark(Look.Gold, 260, 120, 44).Spark(Look.Text, 420, 30, 36), 480)
                .Named("Sparks")
                .Sized(480, 160)
                .At(1, 1, -60, -40)
                .Hidden()
                .As(out m_Particles),
            Kit.Text(out m_BankText, Look.Title, "Quorvi").AtTop(100, 44, 68),
            Kit.Picture(AssetCatalog.Picture("chip"), 140).At(0, 1, 68, -158),
            Kit.Picture(out m_Waves, Kit.Sprite(MaterialIconKind.ContactlessPayment), 110).At(0, 1, 226, -173),
            Kit.Row(20,
                Kit.Text(out m_NameText, Look.Title).Named("Name").Wide(0).Grow(),
                Kit.RoundButton(out var rename, MaterialIconKind.Pencil, Look.VioletFill, Look.Text).Named("Rename")).AtBottom(Look.SmallestTap, 30, 62)));
        m_EditButtonImage = rename.Node.GetInChildren<Image>()!;
        m_NameText.ReadsMarks = false;
        frame.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.At(1, 1, 10, 12));
        button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenCardsListSignal>);
        rename.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenRenameCardPopupSignal>);
    }

    public AlertBadge AlertBadge { get; }
    public string PlayerName { set => m_NameText.Content = value; }

    public void SetCard(ICard card)
    {
        // The picture is wider than a card, so its upper and lower edge stay outside. Its chip would be too large here.
        var face = card.GetSprite() is DrawingSprite drawing ? drawing.With(recipe => recipe with { HasChip = false }) : card.GetSprite();
        m_Card.Shadow = Shadow.Around(card.GetSprite() is DrawingSprite lit ? lit.Light : Look.Violet);
        m_Card.Picture = new SceneSprite().With(face, 0, -Hidden, Width, Width * 324 / 512);
        m_BankText.Color = m_NameText.Color = m_Waves.Color = m_EditButtonImage.Color = card.GetTextColor();
        m_Particles.SetActive(card is OfferCardDecorator);
    }
}

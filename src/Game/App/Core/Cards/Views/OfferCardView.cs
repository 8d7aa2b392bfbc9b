using SkiaSharp;

namespace App.Core.Cards;

/// <summary>A card that an offer brings: before its light, with the way to the offer.</summary>
public sealed class OfferCardView : CardView
{
    public const float FullHeight = 596;

    private readonly Text m_TimerText;
    private readonly Node m_Shining, m_TimerPanel, m_Offered;
    private readonly Button m_OfferButton;
    private Action? m_BuyAction;

    public OfferCardView() : base(nameof(OfferCardView))
    {
        Face.LocalScale = new(1.2f);
        Face.Rotation = 6;
        Node.High(FullHeight).Holding(Kit.Shining(Look.VioletFill).Fills().As(out m_Shining).Holding(
            Face.Free().At(0, 0.5f, 64, -30),
            Kit.Column(28,
                Kit.Row(0, Align.Center, Kit.Clock(out m_TimerText)).As(out m_TimerPanel),
                Kit.Column(28,
                    Kit.Text(Look.Label.In(Look.Text), align: TextAlign.Center).Says(CardsConstants.LocalizationKey, "card/in_offer"),
                    Kit.Button(out m_OfferButton, ButtonStyle.Reward with { Height = 150 })
                        .Named("Offer")
                        .Says(CardsConstants.LocalizationKey, "card/see")).As(out m_Offered),
                UseButton).Free().Wide(400).FitsHeight().At(1, 0.5f, -56)));
    }

    public new OfferCardDecorator Card => (OfferCardDecorator)base.Card;

    public void Init(OfferCardDecorator card, CardStateResolver states)
    {
        base.Init(card, states);
        var light = card.GetSprite() is DrawingSprite drawing ? drawing.Light : Look.Violet;
        var panel = m_Shining.Get<Panel>()!;
        panel.Fill = new Fill(light, light.Mix(new SKColor(0x42, 0x18, 0x98), 0.8));
        panel.Shadow = Shadow.Around(light);
        panel.Picture = new SceneSprite()
            .Rays(SKColors.White.WithAlpha(44), 440, FullHeight / 2, 1100)
            .Spark(Look.Text, 872, 84, 72)
            .Spark(Look.Text, 872, 530, 44);
        m_OfferButton.OnClick.ReplaceAll(OnBuyButtonOnClicked);
    }

    private void OnBuyButtonOnClicked()
    {
        EventManagerWithContextClean.Trigger<OfferCardButtonSignal, ICard>(Card);
        m_BuyAction?.Invoke();
    }

    /// <summary>The way to the offer that brings it.</summary>
    public void AddBuyButtonCallback(Action action) => m_BuyAction = action;
    public void SetTimerActive(bool isActive) => m_TimerPanel.SetActive(isActive);
    public void UpdateTimer(string time) => m_TimerText.Content = time;

    protected override void Show(string state)
    {
        m_Offered.SetActive(state == CardStates.AvailableForPurchase);
        if (state != CardStates.AvailableForPurchase) SetTimerActive(false);
    }
}

namespace App.Core.RateUs.Scripts;

/// <summary>Asks for as many stars as the game deserves.</summary>
public sealed class RateUsRateView : WindowView
{
    private readonly StarRating m_Rating;
    private readonly Button m_AgreeButton, m_RejectButton;

    public RateUsRateView()
    {
        var message = Kit.Message(AssetCatalog.Picture("rate_icon"), Look.Gold,
            Kit.Paragraph(Look.Question).Says("rate_us", "rate/title"),
            Kit.Paragraph(Look.Answer).Says("rate_us", "rate/text"), side: 600);
        message.Find("Shine/Picture")!.Rotation = 6;
        Kit.Popup(Node.Named("RateUsRateView"),
            message,
            Kit.Stars(out m_Rating, side: 220),
            Kit.Foot,
            Kit.Button(out m_AgreeButton, ButtonStyle.Buy with { Height = 200 }).Named("Rate").Says("rate_us", "rate/rate"),
            Kit.Button(out m_RejectButton, ButtonStyle.Plain).Named("Not now").Says("rate_us", "rate/not_now"));
        m_Rating.OnChanged.Add(OnRatingButtonClick);
    }

    public override Button BackButton => m_RejectButton;

    public void Init(Action<int> agreeAction, Action rejectAction)
    {
        m_AgreeButton.OnClick.ReplaceAll(() => RunOnce(() => agreeAction(m_Rating.Value)));
        m_RejectButton.OnClick.ReplaceAll(() => RunOnce(rejectAction));
    }

    private void OnRatingButtonClick(int stars) => m_AgreeButton.Interactable = stars > 0;

    public void Reset() => (m_Rating.Value, m_AgreeButton.Interactable) = (0, false);
}

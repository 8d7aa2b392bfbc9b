using App.Core.Windows;

namespace Core.RateUs.View;

/// <summary>Asks whether the player wants to rate the game, before any stars are shown.</summary>
public sealed class RateUsRequestView : WindowView
{
    private readonly Button m_AgreeButton, m_RejectButton;

    public RateUsRequestView() => Kit.Popup(Node.Named("RateUsRequestView"),
        Kit.Paragraph(Look.Question).Says("rate_us", "rate/title"),
        Kit.Foot,
        Kit.Button(out m_AgreeButton, ButtonStyle.Buy).Named("Agree").Says("rate_us", "rate/rate"),
        Kit.Button(out m_RejectButton, ButtonStyle.Plain).Named("Reject").Says("rate_us", "rate/not_now"));

    /// <summary>The windows that follow a yes and a no.</summary>
    public void Init(WindowWrapper rate, WindowWrapper redirect)
    {
        m_AgreeButton.OnClick.ReplaceAll(() => GiveWayTo(rate));
        m_RejectButton.OnClick.ReplaceAll(() => GiveWayTo(redirect));
    }

    private void GiveWayTo(WindowWrapper next)
    {
        Close();
        next.Open();
    }
}

using App.Core.Clicker.Shortcuts;

namespace App.Core.Clicker.View;

/// <summary>The card of a shortcut that runs now, warm as the screen is then.</summary>
public sealed class ClickerRewardTimerPanel : Component
{
    private static readonly Fill s_card = new(new(0x7A, 0x2E, 0x6E), new(0x3B, 0x1A, 0x4F)), s_bar = new(Look.Gold, Look.Pink, 0);

    private readonly Text m_Description, m_Timer;
    private readonly Node m_PerTap;
    private readonly Slider m_Slider;

    public ClickerRewardTimerPanel(ClickerShortcut shortcut)
    {
        Kit.Frame(s_card, Look.CardRadius, Shadow.Of(Look.Orange), Look.CardRim)
            .Named($"{shortcut.Key} timer")
            .High(ClickerRewardButtonsView.CardHeight)
            .Hidden()
            .Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 0, 52, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Stage(AssetCatalog.Picture(shortcut.Drawing), Look.Orange, 190),
            Kit.Column(0,
                Kit.Row(24,
                    Kit.Text(out m_Description, Look.Heading),
                    Kit.Text(Look.Label).Says("general", "per_click").As(out m_PerTap),
                    Kit.Space(),
                    Kit.Text(out m_Timer, Look.Title.In(Look.Gold), align: TextAlign.Right)),
                Kit.Space(20),
                Kit.Bar(out m_Slider, s_bar, 30))
                .Wide(0)
                .Grow());
    }

    public void SetVisible(bool isVisible) => Node.SetActive(isVisible);

    /// <summary>A text, or what a tap pays.</summary>
    public void SetDescription(string text, bool isPay)
    {
        m_Description.Content = text;
        m_PerTap.SetActive(isPay);
    }

    public void SetTimer(long seconds, long of)
    {
        m_Timer.Content = ClockText.Of(seconds);
        m_Slider.Value = (float)seconds / of;
    }
}

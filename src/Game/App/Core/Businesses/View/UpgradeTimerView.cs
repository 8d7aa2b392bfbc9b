using System.Globalization;
using App.Core.SkipIt;

namespace App.Core.Businesses.View;

/// `TimerProgress` goes from 0 to 1.
public readonly record struct UpgradeTimerConfig(long SecondsLeft, float TimerProgress);

/// An upgrade on its way: how far it is, and a button that ends it at once.
public sealed class UpgradeTimerView : Component
{
    private readonly Func<long, string> m_Format;
    private readonly Text m_Percent, m_TimeLeft;
    private readonly Slider m_Progress;
    private readonly Button m_Skip;
    private readonly Node m_AdIcon, m_SkipItIcon;

    public UpgradeTimerView(Func<long, string>? format = null)
    {
        m_Format = format ?? new TimerTextFormatter().Format;
        Node.Named("Upgrading").Attach(new Line(Axis.Vertical) { Spacing = 24, FillsAcross = true });
        Node.Holding(
            Kit.Row(20,
                Kit.Text(Look.Label).Says("business", "business/upgrading"),
                Kit.Text(out m_Percent, Look.Label.In(Look.Text)).Named("Percent"),
                Kit.Space(),
                Kit.Text(out m_TimeLeft, Look.Value.In(Look.Gold)).Named("Time left")),
            Kit.Bar(out m_Progress, Look.GoldFill, 36),
            ShortcutButton.Make(out m_Skip, ButtonStyle.Reward, out m_AdIcon, out m_SkipItIcon).Named("Skip").Says("business", "business/finish_now"));
    }

    public void Init(Action skipUpgradeCallback) => m_Skip.OnClick.Set(skipUpgradeCallback);
    public void SetButtonActive(bool isActive) => m_Skip.Node.SetActive(isActive);

    public void UpdateProgress(UpgradeTimerConfig config)
    {
        m_Progress.Value = config.TimerProgress;
        m_Percent.Content = (config.TimerProgress * 100).ToString("F0", CultureInfo.InvariantCulture) + "%";
        m_TimeLeft.Content = m_Format(config.SecondsLeft);
    }

    public void UpdateSkipIts(bool hasSkipIt)
    {
        m_AdIcon.SetActive(!hasSkipIt);
        m_SkipItIcon.SetActive(hasSkipIt);
    }
}

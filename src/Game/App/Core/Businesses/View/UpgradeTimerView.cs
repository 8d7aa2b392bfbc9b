using System.Globalization;
using App.Core.SkipIt;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>`TimerProgress` goes from 0 to 1.</summary>
public readonly record struct UpgradeTimerConfig(long SecondsLeft, float TimerProgress)
{
    /// <summary>The progress of what runs from one date to another.</summary>
    public static UpgradeTimerConfig Between(long start, long end)
    {
        var left = Math.Max(0, end - TimeMaster.UnixNow);
        return new(left, 1 - Math.Clamp((float)left / Math.Max(1, end - start), 0, 1));
    }
}

/// <summary>An upgrade on its way: how far it is, and a button that ends it at once.</summary>
public sealed class UpgradeTimerView : Component
{
    private readonly Text m_Percent, m_TimeLeft;
    private readonly Slider m_Progress;
    private readonly SkipItButton m_Skip;
    private Tween? m_Glide;

    /// <summary>`isNarrow`: in half the width of a screen there is no room to say what runs.</summary>
    public UpgradeTimerView(string textTable = "business", string? skipText = "business/finish_now", bool isNarrow = false)
    {
        Node.Named("Upgrading").Attach(new Line(Axis.Vertical) { Spacing = 24, FillsAcross = true });
        Node.Holding(
            Kit.Row(20,
                Kit.Text(Look.Label).Says("business", "business/upgrading").As(out var what),
                Kit.Text(out m_Percent, Look.Label.In(Look.Text)).Named("Percent"),
                Kit.Space(),
                Kit.Text(out m_TimeLeft, Look.Value.In(Look.Gold)).Named("Time left")),
            Kit.Bar(out m_Progress, Look.GoldFill, 36),
            (m_Skip = new SkipItButton(ButtonStyle.Reward, textTable, skipText)).Node.Named("Skip"));
        what.SetActive(!isNarrow);
    }

    /// <summary>
    /// The timer stands in the place of the button that began the work, as high as that. `skip` ends the work: it stands elsewhere, where no quick tap
    /// meets it.
    /// </summary>
    public UpgradeTimerView(
        float height, out Node skip, string textTable = "business", string? skipText = "business/finish_now", bool isNarrow = false)
        : this(textTable, skipText, isNarrow)
    {
        Node.High(height).Apart(Look.AboveButton).Attach(new Panel { Fill = Look.FactFill, Radius = Look.ButtonRadius * height });
        var line = Node.Get<Line>()!;
        (line.Padding, line.AlignAlong) = (new Edges(47, 0), Align.Center);
        skip = m_Skip.Node;
    }

    public SkipItButton SkipButton => m_Skip;
    /// <summary>Offers the shortcut; some upgrades can be sped up only once.</summary>
    public bool CanSkip { get; set; } = true;
    /// <summary>Form in which the seconds that are left are written.</summary>
    public Func<long, string> TimeFormat { get; init; } = new TimerTextFormatter().Format;
    /// <summary>The percentage drops what is not whole, so that 100% means the end.</summary>
    public bool IsTruncated { get; init; }

    /// <summary>The label of the button, where the caller writes it.</summary>
    public string SkipText { set => m_Skip.Label = value; }

    public void Init(Action skipUpgradeCallback) => m_Skip.Init(skipUpgradeCallback);

    public void SetRunning(bool isRunning)
    {
        Node.SetActive(isRunning);
        if (!isRunning) m_Skip.IsAllowed = false;
    }

    public void UpdateProgress(UpgradeTimerConfig config)
    {
        Glide(config);
        var percent = config.TimerProgress * 100;
        m_Percent.Content = (IsTruncated ? MathF.Truncate(percent) : percent).ToString("F0", CultureInfo.InvariantCulture) + "%";
        m_TimeLeft.Content = TimeFormat(config.SecondsLeft);
        m_Skip.IsAllowed = CanSkip;
    }

    /// <summary>The next second is on its way already, where one can see it.</summary>
    private void Glide(UpgradeTimerConfig config)
    {
        var (now, second) = (config.TimerProgress, (1 - config.TimerProgress) / Math.Max(1, config.SecondsLeft));
        var isSeen = second * m_Progress.Node.Width >= 1;
        m_Glide?.Kill();
        if (!isSeen || Math.Abs(m_Progress.Value - now) > 2 * second) m_Progress.Value = now;
        if (isSeen) m_Glide = Tween.To(() => m_Progress.Value, progress => m_Progress.Value = progress, now + second, 1).Ease(Ease.Linear).Target(Node);
    }
}

using Utils.Timer;

namespace App.Core.Offers;

/// Counts down to a date of an offer. Dates are in ticks of UTC, lengths in seconds.
internal sealed class OfferTimer(Action onEnd, Action<TimerStatus>? onSecond = null)
{
    /// What a damaged configuration asks for beyond it would leave the calendar.
    private const long LongestTime = 10L * 366 * 24 * 3600;

    private TweenTimer? m_Timer;

    public static long Now => TimeMaster.UtcNow.Ticks;
    public static long Ticks(long seconds) => Math.Clamp(seconds, 0, LongestTime) * TimeSpan.TicksPerSecond;
    public static bool IsOver(long date) => Now >= date;

    /// A date that has passed ends it in the next frame.
    public void Start(long end)
    {
        Stop();
        m_Timer = new TweenTimer(new RefTimer((float)((end - Now) / (double)TimeSpan.TicksPerSecond)), onEnd, onSecond, 1);
    }

    public void Stop()
    {
        m_Timer?.Kill();
        m_Timer = null;
    }
}

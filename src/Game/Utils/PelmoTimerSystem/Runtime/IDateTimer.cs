using Utils.Timer;

namespace Utils.PelmoTimerSystem.Runtime;

/// The clock that a timer follows, in UTC.
public interface IDateTimer
{
    DateTime GetNow();
}

/// The game clock.
public sealed class LocalDateTimer : IDateTimer
{
    public DateTime GetNow() => TimeMaster.UtcNow;
}

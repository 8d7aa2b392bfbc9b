using Utils.Timer;

namespace Utils.PelmoTimerSystem.Runtime;

/// <summary>The clock that a timer follows, in UTC.</summary>
public interface IDateTimer
{
    DateTime GetNow();
}

/// <summary>The game clock.</summary>
public sealed class LocalDateTimer : IDateTimer
{
    public DateTime GetNow() => TimeMaster.UtcNow;
}

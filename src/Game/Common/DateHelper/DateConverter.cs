namespace Common.DateHelper;

public interface IDateConverter
{
    long DateTimeToUnixTimeStamp(DateTime date);
    DateTime UnixTimeStampToDateTime(long seconds);
}

/// <summary>Converts between calendar dates and Unix seconds. A date that is not marked as UTC is one of the computer's time zone.</summary>
public sealed class DateConverter : IDateConverter
{
    public long DateTimeToUnixTimeStamp(DateTime date)
    {
        var offset = date.Kind == DateTimeKind.Utc ? TimeSpan.Zero : Runtime.Current.Host.Zone.GetUtcOffset(date);
        var ticks = date.Ticks - offset.Ticks - DateTime.UnixEpoch.Ticks;
        // Rounds down, also before 1970.
        return (ticks - (ticks % TimeSpan.TicksPerSecond + TimeSpan.TicksPerSecond) % TimeSpan.TicksPerSecond) / TimeSpan.TicksPerSecond;
    }

    /// <summary>Seconds beyond all dates give the last or the first date.</summary>
    public DateTime UnixTimeStampToDateTime(long seconds) =>
        DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(seconds,
            DateTimeOffset.MinValue.ToUnixTimeSeconds(),
            DateTimeOffset.MaxValue.ToUnixTimeSeconds())).UtcDateTime;
}

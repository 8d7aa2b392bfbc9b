namespace Common.DateHelper;

public interface IDateConverter
{
    long DateTimeToUnixTimeStamp(DateTime date);
    DateTime UnixTimeStampToDateTime(long seconds);
}

/// Between calendar dates and Unix seconds. A date that is not marked as UTC is taken as a local one.
public sealed class DateConverter : IDateConverter
{
    // Rounds down, also before 1970.
    public long DateTimeToUnixTimeStamp(DateTime date) => new DateTimeOffset(date).ToUnixTimeSeconds();

    public DateTime UnixTimeStampToDateTime(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).UtcDateTime;
}

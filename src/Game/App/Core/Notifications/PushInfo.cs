namespace App.Core.Notifications;

/// One notification on its way. Times are in Unix seconds.
public sealed class PushInfo
{
    public required string Title { get; init; }
    public required string Text { get; init; }
    /// When there is a reason for it.
    public required long OriginalDateUnix { get; init; }
    /// When it is shown.
    public long PlannedDateUnix { get; set; }
    public int PriorityIndex { get; init; }
    public TimeSpan? RepeatInterval { get; init; }
    public int CountRepeats { get; init; }
}

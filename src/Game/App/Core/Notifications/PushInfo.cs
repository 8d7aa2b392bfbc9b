namespace App.Core.Notifications;

/// <summary>One notification on its way. Times are in Unix seconds.</summary>
public sealed class PushInfo
{
    public required string Title { get; init; }
    public required string Text { get; init; }
    /// <summary>When there is a reason for it.</summary>
    public required long OriginalDateUnix { get; init; }
    /// <summary>When it is shown.</summary>
    public long PlannedDateUnix { get; set; }
    public int PriorityIndex { get; init; }
    public TimeSpan? RepeatInterval { get; init; }
    public int CountRepeats { get; init; }
}

namespace App.Core.Notifications;

/// <summary>One notification on its way. Times are in Unix seconds.</summary>
public sealed record PushInfo
{
    public required string Title { get; init; }
    public required string Text { get; init; }
    /// <summary>When the thing happens that it tells of.</summary>
    public required long OriginalDateUnix { get; init; }
    /// <summary>When it comes: by day, and apart from others.</summary>
    public long PlannedDateUnix { get; set; }
    /// <summary>Empty: the game's own.</summary>
    public string LargeIcon { get; init; } = "";
    public int PriorityIndex { get; init; }
    public TimeSpan? RepeatInterval { get; init; }
    public int CountRepeats { get; init; }

    /// <summary>The values fill gaps in the description.</summary>
    public static PushInfo Of(NotificationPushDto push, string tag, int priority, long due, params object[] values) => new()
    {
        Title = TranslationManager.TranslateRaw(push.Title, tag),
        Text = TranslationManager.Format(push.Description, tag, values),
        OriginalDateUnix = due,
        PriorityIndex = priority,
    };
}

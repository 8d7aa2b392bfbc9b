namespace Engine;

public enum LogKind { Info, Warning, Error, Exception }

public readonly record struct LogLine(LogKind Kind, string Message, string? Stack = null)
{
    public override string ToString() => Stack == null ? $"{Kind}: {Message}" : $"{Kind}: {Message}\n{Stack}";
}

/// <summary>The log of the running game: for whoever listens to it.</summary>
public static class Log
{
    /// <summary>Takes what is said while no game runs or nobody listens to it, and what other threads say.</summary>
    public static Action<LogLine> Unheard { get; set; } = line => Console.Error.WriteLine(line);

    public static void Info(object? owner, string message) => Write(LogKind.Info, owner, message);
    public static void Warning(object? owner, string message) => Write(LogKind.Warning, owner, message);
    public static void Error(object? owner, string message) => Write(LogKind.Error, owner, message);

    public static void Exception(object? owner, Exception e, string? where = null) =>
        Write(LogKind.Exception, owner, $"{(where == null ? "" : $"{where}: ")}{e.GetType().Name}: {e.Message}", e.ToString());

    /// <summary>Logs the failure of a call that nobody waits for.</summary>
    public static async void FailureOf(object? owner, Task call)
    {
        try { await call; }
        catch (Exception e) { Exception(owner, e, "awaited code"); }
    }

    private static void Write(LogKind kind, object? owner, string message, string? stack = null)
    {
        var line = new LogLine(kind, owner == null ? message : $"[{NameOf(owner)}] {message}", stack);
        if (Runtime.CurrentOrNone is { } runtime) runtime.Hear(line);
        else Unheard(line);
    }

    private static string NameOf(object owner) => owner switch
    {
        string name => name,
        Type type => type.Name,
        Component component => component.GetType().Name == component.Name ? component.Name : $"{component.GetType().Name} of {component.Name}",
        Node node => node.Name,
        _ => owner.GetType().Name,
    };
}

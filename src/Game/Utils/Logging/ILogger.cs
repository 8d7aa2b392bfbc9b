namespace Utils;

/// <summary>Takes the messages of a service. A message may have a tag, and something that it is about.</summary>
public interface ILogger
{
    bool LogEnabled { get; set; }
    /// <summary>The least kind that is written.</summary>
    LogKind FilterLogType { get; set; }

    void Log(LogKind kind, string message);
    void Log(LogKind kind, string tag, string message, object? context = null);
    void LogException(Exception exception, object? context = null);
}

/// <summary>Writes to the log of the running game.</summary>
public sealed class EngineLogger : ILogger
{
    public bool LogEnabled { get; set; } = true;
    public LogKind FilterLogType { get; set; }

    public void Log(LogKind kind, string message) => Write(kind, message, null);
    public void Log(LogKind kind, string tag, string message, object? context = null) => Write(kind, $"{tag}: {message}", context);

    public void LogException(Exception exception, object? context = null)
    {
        if (this.IsLogTypeAllowed(LogKind.Exception)) Engine.Log.Exception(context, exception);
    }

    private void Write(LogKind kind, string message, object? context)
    {
        if (!this.IsLogTypeAllowed(kind)) return;
        switch (kind)
        {
            case LogKind.Info: Engine.Log.Info(context, message); break;
            case LogKind.Warning: Engine.Log.Warning(context, message); break;
            default: Engine.Log.Error(context, message); break;
        }
    }
}

/// <summary>Hands everything on to another logger.</summary>
public class LoggerDecorator(ILogger logger) : ILogger
{
    public ILogger Logger => logger;
    public bool LogEnabled { get => logger.LogEnabled; set => logger.LogEnabled = value; }
    public LogKind FilterLogType { get => logger.FilterLogType; set => logger.FilterLogType = value; }

    public virtual void Log(LogKind kind, string message) => logger.Log(kind, message);
    public void Log(LogKind kind, string tag, string message, object? context = null) => logger.Log(kind, tag, message, context);
    public void LogException(Exception exception, object? context = null) => logger.LogException(exception, context);
}

/// <summary>Puts its owner's mark in front of every message that has no tag.</summary>
public sealed class WithPrefixLogger(ILogger logger, string prefix) : LoggerDecorator(logger)
{
    public override void Log(LogKind kind, string message) => Logger.Log(kind, prefix + message);
}

public static class LoggerExtensions
{
    public static ILogger WithPrefix(this ILogger logger, string prefix) => new WithPrefixLogger(logger, prefix);
    public static bool IsLogTypeAllowed(this ILogger logger, LogKind kind) => logger.LogEnabled && kind >= logger.FilterLogType;

    public static void Log(this ILogger logger, string message) => logger.Log(LogKind.Info, message);
    public static void LogWarning(this ILogger logger, string tag, string message, object? context = null) =>
        logger.Log(LogKind.Warning, tag, message, context);
    public static void LogError(this ILogger logger, string tag, string message, object? context = null) => logger.Log(LogKind.Error, tag, message, context);
    public static void LogFormat(this ILogger logger, LogKind kind, string format, params object[] args) => logger.Log(kind, string.Format(format, args));
}

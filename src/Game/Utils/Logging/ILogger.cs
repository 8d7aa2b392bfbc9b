namespace Utils;

/// <summary>Where a service writes its messages.</summary>
public interface ILogger
{
    void Log(LogKind kind, string message);
}

/// <summary>Writes to the log of the running game.</summary>
public sealed class EngineLogger : ILogger
{
    public void Log(LogKind kind, string message)
    {
        switch (kind)
        {
            case LogKind.Info: Engine.Log.Info(null, message); break;
            case LogKind.Warning: Engine.Log.Warning(null, message); break;
            default: Engine.Log.Error(null, message); break;
        }
    }
}

/// <summary>Puts its owner's mark in front of every message.</summary>
public sealed class WithPrefixLogger(ILogger logger, string prefix) : ILogger
{
    public void Log(LogKind kind, string message) => logger.Log(kind, prefix + message);
}

public static class LoggerExtensions
{
    public static ILogger WithPrefix(this ILogger logger, string prefix) => new WithPrefixLogger(logger, prefix);
}

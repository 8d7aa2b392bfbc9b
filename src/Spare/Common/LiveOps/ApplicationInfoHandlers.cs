using Common.Platform;

namespace OrvexPlugins.LiveOps;

/// <summary>A fact about the running program, for a server that chooses parameters by it.</summary>
public interface IApplicationInfoHandler
{
    string GetInfo();
}

public sealed class ApplicationIdInfoHandler : IApplicationInfoHandler
{
    public string GetInfo() => AppInfo.Identifier;
}

public sealed class ApplicationInstallerInfoHandler : IApplicationInfoHandler
{
    public string GetInfo() => AppInfo.InstallMode;
}

public sealed class PlatformInfoHandler : IApplicationInfoHandler
{
    public string GetInfo() => PlatformHelper.RunningPlatform.ToLowerInvariant();
}

/// <summary>Says something else in the place of one of them.</summary>
public sealed class CustomInfoHandler(string info) : IApplicationInfoHandler
{
    public string GetInfo() => info;
}

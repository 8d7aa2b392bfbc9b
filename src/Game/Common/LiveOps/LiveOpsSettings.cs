using Common.Platform;
using Common.SupportMail;
using Common.ZemtarLiveOps;

namespace OrvexPlugins.LiveOps;

/// <summary>What a presenter asks, and how it judges the answers.</summary>
public sealed class LiveOpsSettings
{
    public required ILiveOpsCacheManager CacheManager { get; init; }
    public required ILiveOpsRequestObjectFactory LiveOpsRequestObjectFactory { get; init; }
    public required IUrlBuilder UrlBuilder { get; init; }
    public TimeSpan DataValidityPeriod { get; init; } = TimeSpan.FromSeconds(300);
    public IDateController DateController { get; init; } = new DefaultDateController();
    public IStatusValidator StatusValidator { get; init; } = new Status200Validator();
}

/// <summary>Makes the body of a request.</summary>
public interface ILiveOpsRequestObjectFactory
{
    ZemtarLiveOpsRequestDto Create();
    void SetUserProperty(string key, object value);
}

public sealed class SampleLiveOpsRequestObjectFactory(IUserIdController userIdController) : ILiveOpsRequestObjectFactory
{
    private readonly Dictionary<string, object> m_PropertiesMap = [];

    public void SetUserProperty(string key, object value) => m_PropertiesMap[key] = value;

    public ZemtarLiveOpsRequestDto Create()
    {
        var body = new ZemtarLiveOpsRequestDto(userIdController.GetUserId(), "", []);
        foreach (var (key, value) in m_PropertiesMap) body.SetJsonProperty(key, value);
        return body;
    }
}

public interface IUrlBuilder
{
    string BuildUrl();
}

public sealed class DefaultLiveOpsUrlBuilder(string liveOpsAppName) : IUrlBuilder
{
    private const string Platform = "Android";

    public string BuildUrl() => string.Join('/', ZemtarConstants.LiveopsApi, liveOpsAppName, Platform, AppInfo.Version, "segments");
}

public interface IDateController
{
    DateTime GetNowTime();
}

/// <summary>The computer's own time.</summary>
public sealed class DefaultDateController : IDateController
{
    public DateTime GetNowTime() => Runtime.Current.Host.UtcNow.UtcDateTime;
}

public interface IStatusValidator
{
    bool IsValidStatus(string? status);
}

public sealed class Status200Validator : IStatusValidator
{
    public bool IsValidStatus(string? status) => status == "200";
}

public sealed class Status0Validator : IStatusValidator
{
    public bool IsValidStatus(string? status) => status == "0";
}

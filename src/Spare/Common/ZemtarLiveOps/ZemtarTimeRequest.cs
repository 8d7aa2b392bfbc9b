namespace Common.ZemtarLiveOps;

public interface IZemtarTimeRequest
{
    DateTime GetNow();
}

/// <summary>The computer's own local time.</summary>
public sealed class ZemtarTimeRequest : IZemtarTimeRequest
{
    public DateTime GetNow() => TimeZoneInfo.ConvertTime(Runtime.Current.Host.UtcNow, Runtime.Current.Host.Zone).DateTime;
}

using Newtonsoft.Json;

namespace Common.ReferralSystem;

public static class ResponseConstants
{
    public const int ServerError = -1;
    public const int Success = 0;
    public const int AlreadyUsedCode = 1;
    public const int TryConsumeFailed = 2;
    public const int NotEnoughReferrals = 3;
    public const int InvalidCode = 4;
}

/// <summary>How a request ended; `Error` is one of `ResponseConstants`.</summary>
public sealed record ReferralInfo(bool IsSuccess, int Error)
{
    public static ReferralInfo Success { get; } = new(true, ResponseConstants.Success);
    public static ReferralInfo Failed(int error) => new(false, error);
}

public sealed record ReferralBody(
    [property: JsonProperty("bundle_id")] string BundleId,
    [property: JsonProperty("device_id")] string DeviceId,
    [property: JsonProperty("user_id")] string UserId,
    [property: JsonProperty("code")] string? Code = null);

public sealed record ConsumeBody(
    [property: JsonProperty("bundle_id")] string BundleId,
    [property: JsonProperty("user_id")] string UserId,
    [property: JsonProperty("referrals")] int[] Referrals);

public sealed class ReferralDto
{
    [JsonProperty("status")] public int Status { get; private set; }
    [JsonProperty("error")] public string? Error { get; private set; }
    [JsonProperty("data")] public string? Data { get; private set; }
}

public sealed class ReferralsArrayDto
{
    [JsonProperty("status")] public int Status { get; private set; }
    [JsonProperty("error")] public string? Error { get; private set; }
    [JsonProperty("data")] public int[]? Data { get; private set; }
}

using Newtonsoft.Json;

namespace Common.Analytics.Dto;

/// Where players may be counted.
public sealed class AllowedRegionsDto
{
    [JsonProperty("is_enabled")] public bool IsEnabled { get; set; }
    [JsonProperty("include")] public List<string>? Include { get; set; }
}

/// What the server makes of the caller's address. Only the code is used.
public sealed class UserCountryInfoDto
{
    [JsonProperty("countryCode")] public string? CountryCode { get; set; }
}

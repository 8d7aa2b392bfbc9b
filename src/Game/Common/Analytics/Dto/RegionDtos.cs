using Newtonsoft.Json;

namespace Common.Analytics.Dto;

/// <summary>Where players may be counted.</summary>
public sealed class AllowedRegionsDto
{
    [JsonProperty("is_enabled")] public bool IsEnabled { get; set; }
    [JsonProperty("include")] public List<string>? Include { get; set; }
}

/// <summary>What the server makes of the caller's address. Only the code is used.</summary>
public sealed class UserCountryInfoDto
{
    [JsonProperty("countryCode")] public string? CountryCode { get; set; }
}

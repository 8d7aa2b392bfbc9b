using Newtonsoft.Json;

namespace Common.Analytics.Dto;

/// <summary>The countries in which players may be counted.</summary>
public sealed class AllowedRegionsDto
{
    [JsonProperty("is_enabled")] public bool IsEnabled { get; set; }
    [JsonProperty("include")] public List<string>? Include { get; set; }
}

/// <summary>The place that belongs to the caller's address. Only the country's code is used.</summary>
public sealed class UserCountryInfoDto
{
    [JsonProperty("ipNumber")] public string? IpNumber { get; set; }
    [JsonProperty("ipVersion")] public int IpVersion { get; set; }
    [JsonProperty("ipAddress")] public string? IpAddress { get; set; }
    [JsonProperty("countryName")] public string? CountryName { get; set; }
    [JsonProperty("countryCode")] public string? CountryCode { get; set; }
    [JsonProperty("cityName")] public string? CityName { get; set; }
    [JsonProperty("regionName")] public string? RegionName { get; set; }
    [JsonProperty("latitude")] public string? Latitude { get; set; }
    [JsonProperty("longitude")] public string? Longitude { get; set; }
}

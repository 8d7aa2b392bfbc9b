using Newtonsoft.Json;

namespace App.Core.RequiredInternet;

/// <summary>The configuration "RequiredInternetConfig".</summary>
public sealed class RequiredInternetDto
{
    [JsonProperty("server_link")] public string ServerLink { get; private set; } = "/api/time";
    /// <summary>Seconds from the end of one check to the next.</summary>
    [JsonProperty("check_interval")] public float CheckInterval { get; private set; } = 10;
    /// <summary>Seconds for each attempt.</summary>
    [JsonProperty("timeout")] public int Timeout { get; private set; } = 5;
    [JsonProperty("retries")] public int Retries { get; private set; }
}

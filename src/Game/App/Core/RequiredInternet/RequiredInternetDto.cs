using Newtonsoft.Json;

namespace App.Core.RequiredInternet;

/// The configuration "RequiredInternetConfig".
public sealed class RequiredInternetDto
{
    [JsonProperty("server_link")] public string ServerLink { get; private set; } = "";
    /// Seconds from the end of one check to the next.
    [JsonProperty("check_interval")] public float CheckInterval { get; private set; } = 10;
    /// Seconds for each attempt.
    [JsonProperty("timeout")] public int Timeout { get; private set; } = 5;
    [JsonProperty("retries")] public int Retries { get; private set; }
}

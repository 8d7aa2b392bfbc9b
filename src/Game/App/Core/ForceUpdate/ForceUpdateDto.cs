using Newtonsoft.Json;

namespace App.Core.ForceUpdate;

/// <summary>The oldest version that may be played on each platform.</summary>
public sealed class ForceUpdateDto
{
    [JsonProperty("enabled")] public bool Enabled { get; set; }
    [JsonProperty("platforms")] public List<ForceUpdatePlatformDto> Platforms { get; set; } = [];
}

public sealed class ForceUpdatePlatformDto
{
    /// <summary>The platform in lower case, such as "linuxplayer".</summary>
    [JsonProperty("platform_name")] public string PlatformName { get; set; } = "";
    [JsonProperty("min_version")] public string MinVersion { get; set; } = "";
    [JsonProperty("app_link")] public string AppLink { get; set; } = "";
}

using Newtonsoft.Json;

namespace App.Core.InfoScreen;

/// <summary>The explanation of each feature, by its key.</summary>
public sealed class InfoScreensDto
{
    [JsonProperty("descriptions")] public SerializableDictionary<string, InfoScreenDto> Descriptions { get; private set; } = [];
}

public sealed class InfoScreenDto
{
    /// <summary>A text key, like those of the steps.</summary>
    [JsonProperty("title")] public string Title { get; private set; } = "";
    [JsonProperty("steps")] public InfoStepDto[] Steps { get; private set; } = [];
}

public sealed class InfoStepDto
{
    [JsonProperty("text")] public string Text { get; private set; } = "";
    [JsonProperty("icon_name")] public string IconName { get; private set; } = "";
}

using Newtonsoft.Json;

namespace App.Core.InfoScreen;

/// <summary>The explanation of each feature, by its key.</summary>
public sealed class InfoScreensDto
{
    [JsonProperty("descriptions")] public Dictionary<string, InfoScreenDto> Descriptions { get; private set; } = [];
}

public sealed class InfoScreenDto
{
    /// <summary>A text key, like those of the steps.</summary>
    [JsonProperty("title")] public string Title { get; private set; } = "";
    [JsonProperty("steps")] public InfoStepDto[] Steps { get; private set; } = [];

    /// <summary>It does not come up by itself.</summary>
    [JsonProperty("only_when_asked")] public bool IsOnlyWhenAsked { get; private set; }

    /// <summary>For the first visit: what the player does not know from other features.</summary>
    public InfoScreenDto NewOnly => Array.Exists(Steps, step => step.IsNew) ? new() { Title = Title, Steps = [.. Steps.Where(step => step.IsNew)] } : this;
}

public sealed class InfoStepDto
{
    [JsonProperty("text")] public string Text { get; private set; } = "";
    [JsonProperty("icon_name")] public string IconName { get; private set; } = "";
    /// <summary>No other feature explains this step.</summary>
    [JsonProperty("is_new")] public bool IsNew { get; private set; }
}

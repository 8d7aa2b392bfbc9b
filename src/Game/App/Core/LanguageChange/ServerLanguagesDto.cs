using Newtonsoft.Json;

namespace App.Core.LanguageChange;

/// <summary>The languages whose glyphs must be downloaded. No other language needs a font pack.</summary>
public sealed class ServerLanguagesDto
{
    [JsonProperty("languages")] public List<ServerLanguageDto> Languages { get; set; } = [];
}

public sealed class ServerLanguageDto
{
    [JsonProperty("language_name")] public string LanguageName { get; set; } = "";
    /// <summary>The font inside the pack.</summary>
    [JsonProperty("font_name")] public string FontName { get; set; } = "";
}

using Newtonsoft.Json;

namespace App.Core.LanguageChange;

/// The languages whose glyphs must be downloaded. No other language needs a font pack.
public sealed class ServerLanguagesDto
{
    [JsonProperty("languages")] public List<ServerLanguageDto> Languages { get; set; } = [];
}

public sealed class ServerLanguageDto
{
    [JsonProperty("language_name")] public string LanguageName { get; set; } = "";
    /// The font inside the pack.
    [JsonProperty("font_name")] public string FontName { get; set; } = "";
}

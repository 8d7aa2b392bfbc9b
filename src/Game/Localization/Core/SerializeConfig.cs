using Newtonsoft.Json;

namespace OrvexPlugins.Localization;

/// <summary>The languages that the game offers, in the order of the settings list.</summary>
public sealed class SerializeConfig
{
    [JsonProperty("availableLanguages")] public List<LanguageId>? AvailableLanguages { get; set; }

    public static SerializeConfig Default() => new() { AvailableLanguages = [LanguageId.English] };
}

/// <summary>The content of "runtimeTranslationInfo.json".</summary>
public sealed class RuntimeLanguageInfo
{
    public LanguageId CurrentLanguage { get; set; }
}

/// <summary>Works over the texts of one language before they are shown.</summary>
public interface ILanguageHandler
{
    LanguageId TargetLanguage { get; }
    string Process(string text);
}

using Newtonsoft.Json;

namespace OrvexPlugins.Localization;

/// The languages that the game offers, in the order of the settings list.
public sealed class SerializeConfig
{
    [JsonProperty("availableLanguages")] public List<LanguageId>? AvailableLanguages { get; set; }

    public static SerializeConfig Default() => new() { AvailableLanguages = [LanguageId.English] };
}

/// What "runtimeTranslationInfo.json" holds.
public sealed class RuntimeLanguageInfo
{
    public LanguageId CurrentLanguage { get; set; }
}

/// Works over the texts of one language before they are shown.
public interface ILanguageHandler
{
    LanguageId TargetLanguage { get; }
    string Process(string text);
}

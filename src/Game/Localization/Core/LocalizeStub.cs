namespace OrvexPlugins.Localization;

/// <summary>Texts by key alone: the first table that has the key gives it.</summary>
public static class LocalizeStub
{
    public static string Localize(string? key) => string.IsNullOrEmpty(key) ? "" : LocalizeFast(key, TranslationManager.FindTag(key));
    public static string LocalizeFast(string? key) => Localize(key);
    public static string LocalizeFast(string? key, string? tag) =>
        string.IsNullOrEmpty(key) || string.IsNullOrEmpty(tag) ? "" : TranslationManager.TranslateRaw(key, tag);
}

/*
 * Maps between the codes of table headers, the game's languages and the system's two-letter codes.
 * s_languages holds the language of each LanguageISO value at that value's own position, so one
 * array serves both directions: one GetLanguage indexes it by code, the other searches it by
 * language. Both fall back to English. FromDevice is a separate list with more languages and
 * answers Unknown for the rest.
 */
namespace OrvexPlugins.Localization;

/// <summary>Languages for the codes of table headers, and back.</summary>
public static class LanguageConvertor
{
    /// <summary>
    /// The order has to follow LanguageISO member by member: position 5 is German because DE is 5.
    /// A code inserted there needs an entry here at the same position, or the later codes would
    /// give the wrong language. SerboCroatian stands twice, for SR at 24 and HR at 30.
    /// </summary>
    private static readonly LanguageId[] s_languages =
    [
        LanguageId.English, LanguageId.English, LanguageId.Russian, LanguageId.Japanese, LanguageId.French, LanguageId.German, LanguageId.Spanish,
        LanguageId.Italian, LanguageId.Portuguese, LanguageId.Finnish, LanguageId.Indonesian, LanguageId.Hindi, LanguageId.Norwegian,
        LanguageId.Arabic, LanguageId.Polish, LanguageId.Korean, LanguageId.ChineseTraditional, LanguageId.ChineseSimplified, LanguageId.Ukrainian,
        LanguageId.Hebrew, LanguageId.Thai, LanguageId.Vietnamese, LanguageId.Swedish, LanguageId.Bulgarian, LanguageId.SerboCroatian,
        LanguageId.Czech, LanguageId.Hungarian, LanguageId.Latvian, LanguageId.Romanian, LanguageId.Lithuanian, LanguageId.SerboCroatian,
    ];

    /// <summary>
    /// The range is checked because Enum.TryParse also accepts a plain number, so a header cell can
    /// yield a value outside the enum.
    /// </summary>
    public static LanguageId GetLanguage(LanguageISO code) =>
        (int)code >= 0 && (int)code < s_languages.Length ? s_languages[(int)code] : LanguageId.English;

    /// <summary>Italian and Portuguese have a code, but tables written back carry them as English.</summary>
    public static LanguageISO GetLanguage(LanguageId language)
    {
        if (language is LanguageId.Italian or LanguageId.Portuguese) return LanguageISO.EN;
        // IndexOf gives the first match, so SerboCroatian becomes SR and not HR.
        var code = Array.IndexOf(s_languages, language);
        // English is found at 0, the place of KEY, and a language without a code, such as Turkish,
        // gives -1; both become EN.
        return code <= 0 ? LanguageISO.EN : (LanguageISO)code;
    }

    /// <summary>The language for the two letters that the system gives.</summary>
    public static LanguageId FromDevice(string twoLetters) => twoLetters.ToLowerInvariant() switch
    {
        "af" => LanguageId.Afrikaans,
        "ar" => LanguageId.Arabic,
        "eu" => LanguageId.Basque,
        "be" => LanguageId.Belarusian,
        "bg" => LanguageId.Bulgarian,
        "ca" => LanguageId.Catalan,
        "zh" => LanguageId.ChineseSimplified,
        "cs" => LanguageId.Czech,
        "da" => LanguageId.Danish,
        "nl" => LanguageId.Dutch,
        "en" => LanguageId.English,
        "et" => LanguageId.Estonian,
        "fo" => LanguageId.Faroese,
        "fi" => LanguageId.Finnish,
        "fr" => LanguageId.French,
        "de" => LanguageId.German,
        "el" => LanguageId.Greek,
        "he" or "iw" => LanguageId.Hebrew,
        "hu" => LanguageId.Hungarian,
        "is" => LanguageId.Icelandic,
        "id" or "in" => LanguageId.Indonesian,
        "it" => LanguageId.Italian,
        "ja" => LanguageId.Japanese,
        "ko" => LanguageId.Korean,
        "lv" => LanguageId.Latvian,
        "lt" => LanguageId.Lithuanian,
        "no" or "nb" or "nn" => LanguageId.Norwegian,
        "pl" => LanguageId.Polish,
        "pt" => LanguageId.Portuguese,
        "ro" => LanguageId.Romanian,
        "ru" => LanguageId.Russian,
        "sr" or "hr" or "bs" or "sh" => LanguageId.SerboCroatian,
        "sk" => LanguageId.Slovak,
        "sl" => LanguageId.Slovenian,
        "es" => LanguageId.Spanish,
        "sv" => LanguageId.Swedish,
        "th" => LanguageId.Thai,
        "tr" => LanguageId.Turkish,
        "uk" => LanguageId.Ukrainian,
        "vi" => LanguageId.Vietnamese,
        "hi" => LanguageId.Hindi,
        _ => LanguageId.Unknown,
    };
}

/*
 * Lists the codes whose numeric values index the language array in LanguageConvertor, so the order
 * of the members must not change without that array.
 */
using System.ComponentModel;

namespace OrvexPlugins.Localization;

/// <summary>The language codes in a table's header.</summary>
public enum LanguageISO
{
    /// <summary>
    /// Value 0 is the heading of the key column; the search for a language starts at column 1 and
    /// so passes that column over.
    /// </summary>
    [Description("Key")] KEY,
    [Description("English")] EN,
    [Description("Russian")] RU,
    [Description("Japan")] JP,
    [Description("France")] FR,
    [Description("Deutsch")] DE,
    [Description("Spanish")] ES,
    [Description("Italian")] IT,
    [Description("Portuguese")] PT,
    [Description("Finnish")] FI,
    [Description("Indonesian")] ID,
    [Description("Hindi")] HI,
    [Description("Norwegian")] NO,
    [Description("Arabic")] AR,
    [Description("Polish")] PL,
    [Description("Korean")] KO,
    /// <summary>
    /// Header cells are matched by member name in upper case, not by description: "zh_tw" fits,
    /// while "zh-tw" is logged and passed over.
    /// </summary>
    [Description("Taiwan")] ZH_TW,
    [Description("Singapore")] ZH_SG,
    [Description("Ukranian")] UK,
    [Description("Hebrew")] HE,
    [Description("Thai")] TH,
    [Description("Vietnamese")] VI,
    [Description("Swedish")] SV,
    [Description("Bulgarian")] BG,
    [Description("SerboCroatian")] SR,
    [Description("Czech")] CS,
    [Description("Hungarian")] HU,
    [Description("Latvian")] LV,
    [Description("Romanian")] RO,
    [Description("Lithuanian")] LT,
    [Description("Croatian")] HR,
}

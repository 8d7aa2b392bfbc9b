using System.Globalization;
using System.Numerics;

namespace OrvexPlugins.Localization;

/// <summary>Fills texts in, each number with the form of a word that goes with it: "{0} {0:day|days}".</summary>
internal sealed class PluralFormat : IFormatProvider, ICustomFormatter
{
    public static PluralFormat Instance { get; } = new();

    public object? GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : CultureInfo.InvariantCulture.GetFormat(type!);

    public string Format(string? format, object? value, IFormatProvider? provider)
    {
        if (format?.Contains('|') != true) return value is IFormattable one ? one.ToString(format, CultureInfo.InvariantCulture) : value?.ToString() ?? "";
        var forms = format.Split('|');
        return forms[Math.Min(FormFor(NumberOf(value), TranslationManager.CurrentLanguage), forms.Length - 1)];
    }

    /// <summary>The first form is the one for 1.</summary>
    private static int FormFor(BigInteger count, LanguageId language) => language switch
    {
        LanguageId.Russian when count % 100 / 10 != 1 && count % 10 == 1 => 0,
        LanguageId.Russian when count % 100 / 10 != 1 && count % 10 >= 2 && count % 10 <= 4 => 1,
        LanguageId.Russian => 2,
        _ => count.IsOne ? 0 : 1,
    };

    private static BigInteger NumberOf(object? value) => value is BigInteger big ? big : new BigInteger(Convert.ToDecimal(value, CultureInfo.InvariantCulture));
}

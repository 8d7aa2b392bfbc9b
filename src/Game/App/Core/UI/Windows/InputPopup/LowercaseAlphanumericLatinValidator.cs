namespace App.Core.UI.Windows.InputPopup;

/// <summary>Lets Latin letters and digits through, in lower case.</summary>
public static class LowercaseAlphanumericLatinValidator
{
    public static char Validate(string text, int position, char character) => char.IsAsciiLetterOrDigit(character) ? char.ToLowerInvariant(character) : '\0';
}

namespace App.Core.UI.Windows.InputPopup;

/// Lets Latin letters and digits through, in lower case.
public static class LowercaseAlphanumericLatinValidator
{
    public static char Validate(string text, int position, char character) => char.IsAsciiLetterOrDigit(character) ? char.ToLowerInvariant(character) : '\0';
}

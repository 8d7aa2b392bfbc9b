using System.Globalization;

namespace Utils;

/// Gives the parts of a layout their texts, in every language.
public static class LocalizedTexts
{
    /// The object's text (or the first one below it) says this, now and after a change of language. `format` puts it into a frame, as in "{0}:".
    public static Node Says(this Node node, string tag, string key, string? format = null)
    {
        var text = node.GetInChildren<Text>() ?? throw new ArgumentException($"{node.Name} shows no text");
        var translator = new Translator(tag, key);
        if (format != null) translator.OnTextChanged = value => text.Content = string.Format(CultureInfo.InvariantCulture, format, value);
        text.Node.Attach(translator);
        return node;
    }
}

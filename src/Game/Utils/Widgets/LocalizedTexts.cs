using System.Globalization;

namespace Utils;

/// <summary>Gives the parts of a layout their texts, in every language.</summary>
public static class LocalizedTexts
{
    /// <summary>
    /// The object's text (or the first one below it) says this, now and after a change of language. `format` puts it into a frame, as in "{0}:".
    /// </summary>
    public static Node Says(this Node node, string tag, string key, string? format = null)
    {
        var text = node.GetInChildren<Text>() ?? throw new ArgumentException($"{node.Name} shows no text");
        var translator = new Translator(tag, key);
        if (format != null) translator.OnTextChanged = value => text.Content = string.Format(CultureInfo.InvariantCulture, format, value);
        text.Node.Attach(translator);
        return node;
    }
}

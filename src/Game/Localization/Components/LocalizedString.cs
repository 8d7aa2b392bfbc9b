namespace OrvexPlugins.Localization;

/// <summary>Names one text. Whoever listens hears it again in each new language.</summary>
public sealed class LocalizedString
{
    private Action<string>? m_OnTextUpdated;

    public LocalizedString() : this("", "") { }
    public LocalizedString(string key) : this(TranslationManager.FindTag(key), key) { }
    public LocalizedString(string tag, string key) { Tag = tag; Key = key; }

    public string Tag { get; }
    public string Key { get; }
    /// <summary>Whether the text was found when it was last asked for.</summary>
    public bool IsValid { get; private set; }

    /// <summary>The new text in each language. The text store knows the string only while somebody listens.</summary>
    public event Action<string> OnTextUpdated
    {
        add
        {
            if (m_OnTextUpdated == null) TranslationManager.OnTranslationChanged += Localization_OnTranslationChanged;
            m_OnTextUpdated += value;
        }
        remove
        {
            if (m_OnTextUpdated == null) return;
            m_OnTextUpdated -= value;
            if (m_OnTextUpdated == null) TranslationManager.OnTranslationChanged -= Localization_OnTranslationChanged;
        }
    }

    public static implicit operator string(LocalizedString? text) => text?.ToString() ?? "";

    public override string ToString()
    {
        if (Tag == "" || Key == "") return "";
        IsValid = TranslationManager.Translate(Key, Tag, out var text);
        return text;
    }

    public string Raw() => Tag == "" || Key == "" ? "" : TranslationManager.TranslateRaw(Key, Tag);
    public string ToUpper() => ToString().ToUpperInvariant();
    public string ToLower() => ToString().ToLowerInvariant();

    private void Localization_OnTranslationChanged(string tag)
    {
        if (tag == Tag) m_OnTextUpdated?.Invoke(ToString());
    }
}

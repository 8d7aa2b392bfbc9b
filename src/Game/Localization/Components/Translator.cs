namespace OrvexPlugins.Localization;

/// <summary>Keeps the text of its object in the current language.</summary>
public sealed class Translator : Component
{
    private LocalizedString m_String = new();

    public Translator() { }
    public Translator(string tag, string key) => m_String = new(tag, key);

    /// <summary>The receiver of the text; by default the object's own text field.</summary>
    public Action<string>? OnTextChanged { get; set; }

    public static Translator AddComponent(Node node, string tag, string key)
    {
        var translator = node.Get<Translator>();
        if (translator == null) node.Attach(translator = new Translator());
        translator.SetString(new LocalizedString(tag, key));
        return translator;
    }

    public void InvokeOnTextChanged() => InvokeOnTextChanged(m_String);

    public void InvokeOnTextChanged(string text)
    {
        if (OnTextChanged != null) OnTextChanged(text);
        else if (Node.Get<Text>() is { } field) field.Content = text;
    }

    protected override void OnEnabled()
    {
        InvokeOnTextChanged();
        m_String.OnTextUpdated += InvokeOnTextChanged;
    }

    protected override void OnDisabled() => m_String.OnTextUpdated -= InvokeOnTextChanged;

    private void SetString(LocalizedString text)
    {
        var follows = IsAwake;
        if (follows) m_String.OnTextUpdated -= InvokeOnTextChanged;
        m_String = text;
        if (follows) OnEnabled();
    }
}

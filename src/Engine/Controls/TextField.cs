namespace Engine;

public enum TextFieldKind { Any, Digits, LettersAndDigits }

/// A line of text that the player can write.
public sealed class TextField : Component
{
    private string m_text = "";

    public Listeners<string> OnChanged { get; } = new();
    public Listeners<string> OnSelect { get; } = new();
    public Listeners<string> OnDeselect { get; } = new();
    public int Limit { get; set; }
    public TextFieldKind Kind { get; set; }
    /// Asked for every character, pasted ones too: the text so far, its place, the character. Answers '\0' to refuse it.
    public Func<string, int, char, char>? Validator { get; set; }
    public Text? Label { get; set; }

    public string Text
    {
        get => m_text;
        set
        {
            if (m_text == value) return;
            m_text = value;
            OnChanged.Raise(value);
        }
    }

    public void SetSilently(string text) => m_text = text;
    public void Activate() { }
    public void Deactivate() { }
}

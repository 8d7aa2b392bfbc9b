using Material.Icons;

namespace Utils;

/// <summary>A button with a label, for views whose owner says what a tap does, and when it may come.</summary>
public sealed class InteractableButton : Component
{
    private readonly Button m_Button;
    private readonly Text m_Text;

    public InteractableButton(ButtonStyle style, string label = "", MaterialIconKind? icon = null) =>
        Kit.Button(out m_Button, out m_Text, style, label, icon).Attach(this);

    public bool IsInteractable => m_Button.Interactable;

    public void Init(Action callback) => m_Button.OnClick.ReplaceAll(callback);
    public void SetInteractable(bool isInteractable) => m_Button.Interactable = isInteractable;
    public void SetButtonText(string text) => m_Text.Content = text;
}

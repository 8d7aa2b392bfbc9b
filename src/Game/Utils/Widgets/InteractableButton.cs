using Material.Icons;

namespace Utils;

/// A button of the game that looks dim while it cannot be pressed.
public sealed class InteractableButton : Component
{
    private const float ActiveAlpha = 1, InactiveAlpha = 0.6f;

    private readonly Button m_Button;
    private readonly Text m_Text;
    private readonly AlphaGroup m_CanvasGroup;

    public InteractableButton(ButtonStyle style, string content = "", MaterialIconKind? icon = null)
    {
        var node = Kit.Button(out m_Button, out m_Text, style, content, icon);
        node.Attach(this);
        m_CanvasGroup = node.Attach(new AlphaGroup());
    }

    public bool IsInteractable => m_Button.Interactable;

    /// Replaces what a tap did before.
    public void Init(Action callback) => m_Button.OnClick.Set(callback);
    public void SetButtonText(string text) => m_Text.Content = text;

    public void SetInteractable(bool isInteractable)
    {
        m_Button.Interactable = isInteractable;
        m_CanvasGroup.Alpha = isInteractable ? ActiveAlpha : InactiveAlpha;
    }
}

namespace Common.Platform;

/// <summary>A question or a notice above the game: a title, a text, one main button and one beside it.</summary>
internal sealed partial class ServiceDialog : Component
{
    private readonly Text m_Title, m_Text, m_AcceptLabel, m_DeclineLabel;
    private readonly Button m_Accept, m_Decline;
    private readonly Slider m_Progress;

    public string Title { set => m_Title.Content = value; }
    public string Description { set => m_Text.Content = value; }

    /// <summary>The progress from 0 to 1; a bar appears with the first value.</summary>
    public float Progress
    {
        set
        {
            m_Progress.Value = value;
            m_Progress.Node.SetActive(true);
        }
    }

    public void SetAccept(string label, Action onClick) => Set(m_Accept, m_AcceptLabel, label, onClick);
    public void SetDecline(string label, Action onClick) => Set(m_Decline, m_DeclineLabel, label, onClick);

    /// <summary>"Back" is the second button, and none for the windows below.</summary>
    protected override void OnEnabled() => Runtime.Keyboard.OnBack.Add(Back);
    protected override void OnDisabled() => Runtime.Keyboard.OnBack.Remove(Back);

    private void Back()
    {
        if (m_Decline.CanBeUsed) m_Decline.OnClick.Raise();
    }

    private static void Set(Button button, Text text, string label, Action onClick)
    {
        text.Content = label;
        button.OnClick.ReplaceAll(onClick);
        button.Node.SetActive(true);
    }
}

namespace Common.Platform;

/// <summary>A question or a notice above the game: a title, a text, one main button and one beside it.</summary>
internal sealed partial class ServiceDialog : Component
{
    private readonly Text m_title, m_text, m_acceptLabel, m_declineLabel;
    private readonly Button m_accept, m_decline;
    private readonly Slider m_progress;

    public string Title { set => m_title.Content = value; }
    public string Description { set => m_text.Content = value; }

    /// <summary>The progress from 0 to 1; a bar appears with the first value.</summary>
    public float Progress
    {
        set
        {
            m_progress.Value = value;
            m_progress.Node.SetActive(true);
        }
    }

    public void SetAccept(string label, Action onClick) => Set(m_accept, m_acceptLabel, label, onClick);
    public void SetDecline(string label, Action onClick) => Set(m_decline, m_declineLabel, label, onClick);

    /// <summary>"Back" is the second button, and none for the windows below.</summary>
    protected override void OnEnabled() => Runtime.Keyboard.OnBack.Add(Back);
    protected override void OnDisabled() => Runtime.Keyboard.OnBack.Remove(Back);

    private void Back()
    {
        if (m_decline.CanBeUsed) m_decline.OnClick.Raise();
    }

    private static void Set(Button button, Text text, string label, Action onClick)
    {
        text.Content = label;
        button.OnClick.ReplaceAll(onClick);
        button.Node.SetActive(true);
    }
}

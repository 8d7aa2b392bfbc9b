namespace Common.Logging;

/// <summary>Shows the log inside the game: one button writes it into the text, the other removes its oldest line.</summary>
public sealed class LogController(Button log, Button clear, Text text) : Component
{
    private LogContainer m_LogContainer = null!;

    protected override void OnCreated()
    {
        m_LogContainer = new LogContainer(Runtime.Host);
        Runtime.Logged += Add;
        log.OnClick.ReplaceAll(() => text.Content = string.Concat(m_LogContainer.GetLog()));
        clear.OnClick.ReplaceAll(m_LogContainer.DeleteLog);
    }

    protected override void OnDestroyed() => Runtime.Logged -= Add;

    private void Add(LogLine line) => m_LogContainer.AddLog(line.Message, line.Stack, line.Kind);
}

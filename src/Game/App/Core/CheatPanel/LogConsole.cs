using Common.Logging;
using Material.Icons;

namespace App.Core.CheatPanel.Runtime;

/// <summary>The log inside the game. It listens also while nobody reads it.</summary>
public sealed class LogConsole : Component
{
    private const float RowHeight = 112;
    private static readonly ButtonStyle s_button = ButtonStyle.Plain with { Height = RowHeight };

    private readonly Node m_Page;
    private readonly Button m_Log;

    public LogConsole()
    {
        Node.Named("LogConsole").Fills();
        m_Page = Node.Add(new Node("Page").Fills().Hidden());
        m_Page.Attach(new Panel { Fill = Look.Night, CatchesTaps = true });
        m_Page.Holding(
            Kit.Row(24,
                Kit.Button(out m_Log, s_button, "Log").Wide(0).Grow(),
                Kit.Button(out var clear, s_button, "Remove the oldest").Wide(0).Grow(2),
                Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close"))
                .AtTop(RowHeight, 64, Look.Margin),
            Kit.List(out _, out var lines).Fills(Look.Margin, 206, Look.Margin, 46));
        lines.Add(Kit.Paragraph(out var text, Look.Caption, align: TextAlign.Left));
        text.ReadsMarks = false;
        close.OnClick.ReplaceAll(Hide);
        Node.Attach(new LogController(m_Log, clear, text));
    }

    /// <summary>Opens the log over the panel.</summary>
    public void Show()
    {
        Node.SetLast();
        m_Page.SetActive(true);
        m_Log.Press();
    }

    private void Hide() => m_Page.SetActive(false);

    protected override void OnEnabled() => Runtime.Keyboard.OnBack.Add(Hide);
    protected override void OnDisabled() => Runtime.Keyboard.OnBack.Remove(Hide);
}

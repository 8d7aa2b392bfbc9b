using SkiaSharp;

namespace App.Core.Alerts;

public sealed partial class AlertBadge
{
    private const float Side = 62;

    private readonly Node? m_NewAlert, m_AvailableAlert;
    private readonly Text? m_CounterText;

    /// What a badge never shows need not be there.
    public AlertBadge(bool showsNew = true, bool showsAvailable = true)
    {
        Node.SizeDelta = new(Side);
        if (showsAvailable)
        {
            m_AvailableAlert = Mark("Available", new SKColor(0xFF, 0x54, 0x64));
            m_CounterText = m_AvailableAlert.Add(new Text { Size = 38, Weight = Weight.Bold, Align = TextAlign.Center });
            m_CounterText.Node.Stretch();
        }
        if (showsNew) m_NewAlert = Mark("New", new SKColor(0xFF, 0xC8, 0x4A));
    }

    private Node Mark(string name, SKColor color)
    {
        var mark = Node.Add(new Node(name)).Stretch();
        mark.Attach(new Panel { Fill = color, Radius = Side / 2 });
        mark.SetActive(false);
        return mark;
    }
}

using System.Numerics;
using SkiaSharp;

namespace Common.Platform;

internal sealed partial class ServiceDialog
{
    private static readonly Vector2 s_size = new(1180, 1040);

    public ServiceDialog()
    {
        Stretch(Node);
        Stretch(Node.Add(new Panel { Name = "Shade", Fill = new SKColor(4, 6, 20, 225), CatchesTaps = true }).Node);

        var window = Node.Add(new Panel
        {
            Name = "Window", Radius = 80, Fill = new Fill(new SKColor(0x20, 0x2B, 0x61), new SKColor(0x16, 0x1E, 0x48)),
            Edge = new SKColor(0x2E, 0x3B, 0x7A), EdgeWidth = 4, Shadow = Shadow.Soft(30),
        }).Node;
        window.SizeDelta = s_size;

        m_title = AddText(window, "Title", 84, Weight.Black, new SKColor(0xF4, 0xF6, 0xFF), 360, 120);
        m_text = AddText(window, "Text", 50, Weight.Regular, new SKColor(0x9A, 0xA6, 0xD6), 130, 300);
        m_text.Overflow = Overflow.Wrap;
        (m_accept, m_acceptLabel) = AddButton(window, "Accept", new Fill(new SKColor(0x35, 0xE0, 0x8B), new SKColor(0x12, 0xA8, 0x6A)), -150, 180);
        (m_decline, m_declineLabel) = AddButton(window, "Decline", new SKColor(0x24, 0x30, 0x68), -360, 160);
    }

    private static void Stretch(Node node)
    {
        node.AnchorMin = Vector2.Zero;
        node.AnchorMax = Vector2.One;
        node.OffsetMin = node.OffsetMax = Vector2.Zero;
    }

    private static Text AddText(Node parent, string name, float size, Weight weight, SKColor color, float y, float height)
    {
        var text = parent.Add(new Text { Name = name, Size = size, Weight = weight, Color = color, Align = TextAlign.Center });
        text.Node.SizeDelta = new Vector2(s_size.X - 160, height);
        text.Node.AnchoredPosition = new Vector2(0, y);
        return text;
    }

    private static (Button, Text) AddButton(Node parent, string name, Fill fill, float y, float height)
    {
        var panel = parent.Add(new Panel { Name = name, Fill = fill, Radius = height * 0.34f, Light = 0.2f, Shadow = Shadow.Soft(14), CatchesTaps = true });
        panel.Node.SizeDelta = new Vector2(s_size.X - 160, height);
        panel.Node.AnchoredPosition = new Vector2(0, y);
        return (panel.Node.Attach(new Button()), AddText(panel.Node, "Label", 62, Weight.Bold, SKColors.White, 0, height));
    }
}

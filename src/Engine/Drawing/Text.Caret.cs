using System.Numerics;
using Topten.RichTextKit;

namespace Engine;

/// <summary>Where the characters stand, for whoever writes in the text.</summary>
public sealed partial class Text
{
    /// <summary>A line without width before this character, in the object's own units.</summary>
    public Rect CaretAt(int index)
    {
        var rect = Node.Rect;
        if (m_content.Length == 0)
        {
            var x = m_align switch { TextAlign.Left => rect.XMin, TextAlign.Right => rect.XMax, _ => rect.Center.X };
            return new Rect(x, rect.Center.Y - m_size * 0.6f, 0, m_size * 1.2f);
        }
        var (block, shrink, corner) = Lay(rect.Width, rect.Height);
        var caret = block.GetCaretInfo(new CaretPosition(CodePoints(index)));
        var line = caret.CaretRectangle;
        return new Rect(rect.XMin + corner.X + caret.CaretXCoord * shrink, rect.YMax - corner.Y - line.Bottom * shrink, 0, line.Height * shrink);
    }

    /// <summary>The place between two characters that is nearest to this point.</summary>
    public int IndexAt(Vector2 point)
    {
        if (m_content.Length == 0) return 0;
        var rect = Node.Rect;
        var (block, shrink, corner) = Lay(rect.Width, rect.Height);
        var hit = block.HitTest((point.X - rect.XMin - corner.X) / shrink, (rect.YMax - point.Y - corner.Y) / shrink);
        var index = 0;
        for (var left = hit.ClosestCodePointIndex; left > 0 && index < m_content.Length; left--) index += char.IsSurrogatePair(m_content, index) ? 2 : 1;
        return index;
    }

    private int CodePoints(int index)
    {
        var count = 0;
        for (var i = 0; i < index; i += char.IsSurrogatePair(m_content, i) ? 2 : 1) count++;
        return count;
    }
}

using Topten.RichTextKit;

namespace Engine;

/// <summary>Where lines break, so that a paragraph does not end in a single word.</summary>
public sealed partial class Text
{
    private TextBlock Balance(TextBlock block)
    {
        if (block.Lines.Count is < 2 or > 5 || block.MaxWidth is not { } room) return block;
        if (m_align == TextAlign.Center) EvenLines(block, room);
        else FillLastLine(block, room);
        return block;
    }

    private void EvenLines(TextBlock block, float room)
    {
        var lines = block.Lines.Count;
        var (narrow, wide) = (block.MeasuredWidth / 2, room);
        while (wide - narrow > m_size / 4)
        {
            block.MaxWidth = (narrow + wide) / 2;
            if (block.Lines.Count == lines && !BreaksWords(block)) wide = block.MaxWidth.Value;
            else narrow = block.MaxWidth.Value;
        }
        block.MaxWidth = wide;
    }

    /// <summary>Gives a very short last line a word or two from the line above.</summary>
    private void FillLastLine(TextBlock block, float room)
    {
        var lines = block.Lines.Count;
        while (block.Lines[^1].Width < room / 5 && block.MaxWidth > room / 2) block.MaxWidth -= m_size / 2;
        if (block.Lines.Count != lines || BreaksWords(block)) block.MaxWidth = room;
    }

    private static bool BreaksWords(TextBlock block) =>
        block.Lines.SkipLast(1).Any(line => line.Runs.MaxBy(run => run.End)!.CodePoints[^1] is var end
            && !char.IsWhiteSpace((char)end)
            && end is not ('-' or '–' or '—' or '/'));
}

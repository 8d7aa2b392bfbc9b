using Topten.RichTextKit;

namespace Engine;

/// Lines of about one length, so that a paragraph does not end in a single word.
public sealed partial class Text
{
    private TextBlock Balance(TextBlock block)
    {
        var lines = block.Lines.Count;
        if (lines is < 2 or > 5 || block.MaxWidth is not { } room) return block;
        // Beside a straight edge only a very short last line is noticed.
        if (m_align != TextAlign.Center && block.Lines[^1].Width > room / 5) return block;
        var (narrow, wide) = (block.MeasuredWidth / 2, room);
        while (wide - narrow > m_size / 4)
        {
            block.MaxWidth = (narrow + wide) / 2;
            if (block.Lines.Count == lines && !BreaksWords(block)) wide = block.MaxWidth.Value;
            else narrow = block.MaxWidth.Value;
        }
        block.MaxWidth = wide;
        return block;
    }

    private static bool BreaksWords(TextBlock block) =>
        block.Lines.SkipLast(1).Any(line => !char.IsWhiteSpace((char)line.Runs.MaxBy(run => run.End)!.CodePoints[^1]));
}

using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

public enum Weight { Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, Black = 900 }
public enum TextAlign { Left, Center, Right }

/// <summary>What to do with a text that is too long for its rectangle.</summary>
public enum Overflow { Ellipsis, Shrink, Wrap }

/// <summary>A line or a paragraph, shaped and in the right direction. Knows the marks &lt;color=#..>, &lt;b>, &lt;size=..>, &lt;font-weight=..>.</summary>
public sealed partial class Text : Graphic
{
    /// <summary>A rectangle that was measured for its text may be this much smaller, once it stands on whole pixels.</summary>
    private const float Tolerance = 2;
    /// <summary>Letters are lower than their line: this much of it may stick out.</summary>
    private const float Leading = 1.2f;
    /// <summary>Smaller than this share of its size a text is not read: it ends in "…" then.</summary>
    private const float SmallestShrink = 0.6f;
    private const float SeamWidth = 0.09f;

    private static readonly TextPaintOptions s_options = new() { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight, SubpixelPositioning = true };

    private string m_content = "";
    private float m_size = 50;
    private Weight m_weight = Weight.Regular;
    private TextAlign m_align = TextAlign.Left;
    private Overflow m_overflow = Overflow.Shrink;
    private bool m_readsMarks = true;
    private SKColor m_seam;
    private Fill? m_gradient;
    private (float Width, Vector2 Size)? m_measured;

    public string Content { get => m_content; set => ChangeShape(ref m_content, value ?? ""); }
    public float Size { get => m_size; set => ChangeShape(ref m_size, value); }
    public Weight Weight { get => m_weight; set => ChangeShape(ref m_weight, value); }
    public TextStyle Style { set => (Size, Weight, Color) = (value.Size, value.Weight, value.Color); }
    public TextAlign Align { get => m_align; set => Change(ref m_align, value); }
    public Overflow Overflow { get => m_overflow; set => ChangeShape(ref m_overflow, value); }
    /// <summary>Off for what the player writes: it is shown as it stands.</summary>
    public bool ReadsMarks { get => m_readsMarks; set => ChangeShape(ref m_readsMarks, value); }
    /// <summary>Colour of an outline around the letters, for texts that stand on a picture.</summary>
    public SKColor Seam { get => m_seam; set => Change(ref m_seam, value); }

    /// <summary>Words that stay on the line of the number before them, as in "19 min". The game names them, and they end with it.</summary>
    public static ISet<string> Units => Runtime.Current.State<UnitWords>();

    /// <summary>The first text costs a tenth of a second; another thread can pay for it while the game starts.</summary>
    public static void Prepare()
    {
        using var picture = new SKBitmap(64, 64);
        using var canvas = new SKCanvas(picture);
        new Text { Content = "0" }.Paint(canvas, new SKRect(0, 0, 64, 64));
    }

    /// <summary>The room it would take with this much width.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        if (m_overflow != Overflow.Wrap) width = float.PositiveInfinity;
        if (m_measured is { } known && known.Width == width) return known.Size;
        var (block, shrink) = (Shape(width), 1f);
        if (BreaksWords(block)) (block, shrink) = Fit(width + Tolerance, float.PositiveInfinity);
        var size = new Vector2(MathF.Min(width, MathF.Ceiling(block.MeasuredWidth * shrink)), MathF.Ceiling(block.MeasuredHeight * shrink));
        m_measured = (width, size);
        return size;
    }

    /// <summary>Where the letters are, in the object's own units, and whether some are missing.</summary>
    public (Rect Place, bool IsCut) Written
    {
        get
        {
            var rect = Node.Rect;
            if (m_content.Length == 0) return (rect with { Width = 0, Height = 0 }, false);
            var (block, shrink, corner) = Lay(rect.Width, rect.Height);
            var (width, height) = (block.MeasuredWidth * shrink, block.MeasuredHeight * shrink);
            return (new Rect(rect.XMin + corner.X + block.MeasuredPadding.Left * shrink, rect.YMax - corner.Y - height, width, height), block.Truncated);
        }
    }

    /// <summary>Colours the letters from one side to the other.</summary>
    public Fill? Gradient { get => m_gradient; set => Change(ref m_gradient, value); }

    protected override object PictureKey => (m_content, m_size, m_weight, m_align, m_overflow, m_readsMarks, (m_seam, m_gradient, Ink));

    // Accents and italics may stand out a little.
    protected internal override Edges Overhang => new(m_size * 0.15f);

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        if (m_content.Length == 0 || rect.Width <= 0) return;
        var (block, shrink, corner) = Lay(rect.Width, rect.Height);
        // A text of marks alone has no lines.
        if (block.Lines.Count == 0) return;
        var (x, y) = (rect.Left + corner.X, rect.Top + corner.Y);
        // Letters stand on a whole pixel: their feet are sharp.
        var baseline = y + (block.Lines[0].YCoord + block.Lines[0].BaseLine) * shrink;
        if (canvas.TotalMatrix is { ScaleY: > 0, SkewX: 0, SkewY: 0 } place)
            y += (MathF.Round(place.MapPoint(0, baseline).Y) - place.MapPoint(0, baseline).Y) / place.ScaleY;
        canvas.Translate(x, y);
        canvas.Scale(shrink);
        if (m_seam.Alpha > 0) PaintSeam(canvas, block);
        if (m_gradient != null) canvas.SaveLayer();
        block.Paint(canvas, default, s_options);
        if (m_gradient is not { } gradient) return;
        using var colors = gradient.Paint(canvas, new SKRect(0, 0, block.MeasuredWidth, block.MeasuredHeight));
        colors.BlendMode = SKBlendMode.Modulate;
        canvas.DrawPaint(colors);
        canvas.Restore();
    }

    /// <summary>The letters once in each direction: round at every corner.</summary>
    private void PaintSeam(SKCanvas canvas, TextBlock block)
    {
        const int directions = 12;
        using var plain = SKColorFilter.CreateBlendMode(m_seam, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = plain };
        canvas.SaveLayer(paint);
        for (var i = 0; i < directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / directions);
            block.Paint(canvas, new SKPoint(cos * SeamWidth * m_size, sin * SeamWidth * m_size), s_options);
        }
        canvas.Restore();
    }

    /// <summary>The text as it is shown in this much room, and the distance of its top left corner from that of the room.</summary>
    private (TextBlock Block, float Shrink, Vector2 Corner) Lay(float roomWidth, float roomHeight)
    {
        var (block, shrink) = Fit(roomWidth + Tolerance, roomHeight * Leading);
        var (width, height) = (block.MeasuredWidth * shrink, block.MeasuredHeight * shrink);
        var left = m_align switch { TextAlign.Left => 0, TextAlign.Right => roomWidth - width, _ => (roomWidth - width) / 2 };
        return (block, shrink, new Vector2(left - block.MeasuredPadding.Left * shrink, (roomHeight - height) / 2));
    }

    private (TextBlock Block, float Shrink) Fit(float width, float height)
    {
        if (m_overflow == Overflow.Ellipsis) return (Shape(width, lines: 1), 1);
        (TextBlock, float)? broken = null;
        for (var shrink = 1f; ;)
        {
            var block = Shape(m_overflow == Overflow.Wrap ? width / shrink : float.PositiveInfinity);
            var fits = MathF.Min(width / block.MeasuredWidth, height / block.MeasuredHeight);
            if (fits >= shrink)
            {
                if (!BreaksWords(block)) return (Balance(block), shrink);
                // A word that is too long for its line makes the paragraph smaller, as far as that helps.
                broken ??= (block, shrink);
            }
            // Smaller letters change where the lines break, so a paragraph gets smaller step by step.
            shrink = m_overflow == Overflow.Wrap ? shrink * 0.92f : fits;
            if (shrink >= SmallestShrink) continue;
            if (broken is { } fitting) return fitting;
            var lines = height / Leading / SmallestShrink / (m_size * 1.17f);
            return (Shape(width / SmallestShrink, (int)MathF.Max(1, lines)), SmallestShrink);
        }
    }

    /// <summary>
    /// A line must not end inside "$ 1 250", and among letters read from the right the groups of figures would change places. Nor does it end inside
    /// "8h 19 min", or begin with a dash.
    /// </summary>
    [GeneratedRegex(@"(?<=[\d$]|\d\s?\p{L}{1,3}) (?=\d)|(?<=\d) (?=(?<word>\p{L}+)\b)| (?=[—–] )")]
    private static partial Regex SpacesWithin();

    private static bool IsUnit(string word) => Runtime.CurrentOrNone?.State<UnitWords>().Contains(word) == true;

    private TextBlock Shape(float width, int? lines = null)
    {
        var block = new TextBlock
        {
            FontMapper = Fonts.Mapper,
            MaxWidth = float.IsPositiveInfinity(width) ? null : MathF.Max(1, width),
            MaxLines = lines,
            Alignment = m_align switch { TextAlign.Left => TextAlignment.Left, TextAlign.Right => TextAlignment.Right, _ => TextAlignment.Center },
            BaseDirection = TextDirection.Auto,
        };
        // One character for one: the caret counts them.
        var content = SpacesWithin().Replace(m_content, space => space.Groups["word"] is { Success: true } word && !IsUnit(word.Value) ? " " : "\u00A0");
        foreach (var run in m_readsMarks ? Markup.Read(content, m_size, (int)m_weight, Ink) : [new TextRun(content, m_size, (int)m_weight, Ink)])
            foreach (var piece in Pieces(run.Text))
                block.AddText(piece, new Style { FontFamily = "Roboto", FontSize = run.Size, FontWeight = run.Weight, TextColor = run.Color });
        return block;
    }

    /// <summary>Each new line moves all letters of its piece that follow: in one piece, a long text would cost the square of its length.</summary>
    private static IEnumerable<string> Pieces(string text)
    {
        const int enough = 150;
        var start = 0;
        for (var i = enough; i < text.Length; i++)
        {
            if (!char.IsWhiteSpace(text[i - 1])) continue;
            yield return text[start..i];
            start = i;
            i += enough;
        }
        yield return text[start..];
    }

    private void ChangeShape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        m_measured = null;
        Repaint();
        Node.LayoutChanged();
    }

    private sealed class UnitWords : HashSet<string>;
}

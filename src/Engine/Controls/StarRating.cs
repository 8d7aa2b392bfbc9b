using SkiaSharp;

namespace Engine;

/// Stars to be tapped: as many are lit as the player gives.
public sealed class StarRating : Component
{
    private readonly Image[] m_stars;
    private int m_value;

    public StarRating(int count, float side)
    {
        Node.Named("Stars").Attach(new Line(Axis.Horizontal) { AlignAlong = Align.Center, AlignAcross = Align.Center });
        m_stars = new Image[count];
        for (var i = 0; i < count; i++)
        {
            var stars = i + 1;
            var star = Node.Add(Kit.Picture(out m_stars[i], new StarSprite(false), side).Named($"Star {stars}"));
            m_stars[i].CatchesTaps = true;
            star.Attach(new Button()).OnClick.Add(() => Value = stars);
        }
    }

    public Listeners<int> OnChanged { get; } = new();

    /// 0 until the player has chosen.
    public int Value
    {
        get => m_value;
        set
        {
            if (m_value == value) return;
            m_value = value;
            for (var i = 0; i < m_stars.Length; i++) m_stars[i].Sprite = new StarSprite(i < value);
            OnChanged.Raise(value);
        }
    }
}

/// A round star of gold, or the dark place of one.
public sealed class StarSprite(bool isLit) : Sprite("star")
{
    protected override object Made => isLit;
    public override System.Numerics.Vector2 Size => new(100);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var shape = SparkSprite.Star(new(rect.MidX, rect.MidY + 0.02f * rect.Height), 0.4f * rect.Width, 0.21f * rect.Width, 5);
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 0.09f * rect.Width, StrokeJoin = SKStrokeJoin.Round };
        void Star(float down, SKPaint fill)
        {
            canvas.Save();
            canvas.Translate(0, down * rect.Height);
            canvas.DrawPath(shape, fill);
            canvas.Restore();
        }
        if (!isLit)
        {
            (paint.Color, paint.IsStroke, paint.StrokeWidth) = (Engine.Look.PlainFill.From.Times(color), true, 0.05f * rect.Width);
            using var dark = Engine.Look.WellFill.Times(color).Paint(canvas, rect);
            Star(0, dark);
            Star(0, paint);
            return;
        }
        (paint.Style, paint.Color) = (SKPaintStyle.StrokeAndFill, new SKColor(0xB8, 0x5A, 0x1E).Times(color));
        Star(0.05f, paint);
        using var gold = new Fill(new(0xFF, 0xE0, 0x8A), Engine.Look.Orange).Times(color).Paint(canvas, rect);
        (gold.Style, gold.StrokeWidth, gold.StrokeJoin) = (SKPaintStyle.StrokeAndFill, paint.StrokeWidth, SKStrokeJoin.Round);
        Star(0, gold);
    }
}

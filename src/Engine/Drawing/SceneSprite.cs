using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Several pictures as one: the head of a window, a card that shines. Places are in units from the upper left corner of its frame.</summary>
public sealed class SceneSprite() : Sprite("scene")
{
    private readonly List<(Sprite Picture, SKRect? Place)> m_parts = [];

    protected override object Made => new Parts(m_parts);
    public override bool TakesLong => m_parts.Exists(part => part.Picture.TakesLong);

    // A scene has no proportion of its own.
    public override Vector2 Size => default;

    /// <summary>Adds a picture over the whole frame.</summary>
    public SceneSprite With(Sprite? picture) => Add(picture, null);
    public SceneSprite With(Sprite? picture, float left, float top, float side) => With(picture, left, top, side, side);
    public SceneSprite With(Sprite? picture, float left, float top, float width, float height) => With(picture, SKRect.Create(left, top, width, height));
    public SceneSprite With(Sprite? picture, SKRect place) => Add(picture, place);
    public SceneSprite With(Fill fill) => With(new FillSprite(fill));

    /// <summary>Adds a thing with its feet at this point.</summary>
    public SceneSprite Standing(Sprite? thing, float middle, float ground, float side) =>
        With(thing, middle - side / 2, ground - side * (thing?.Foot ?? 1), side);

    /// <summary>Turned about its middle, by degrees.</summary>
    public SceneSprite Turned(Sprite? picture, float x, float y, float side, float angle) =>
        With(picture == null ? null : new TurnedSprite(picture, angle), x - side / 2, y - side / 2, side);

    public SceneSprite Glow(SKColor color, float x, float y, float radius) => With(new GlowSprite(color), x - radius, y - radius, 2 * radius);
    public SceneSprite Rays(SKColor color, float x, float y, float radius) => With(new RaysSprite(color), x - radius, y - radius, 2 * radius);
    public SceneSprite Spark(SKColor color, float x, float y, float side) => With(new SparkSprite(color), x - side / 2, y - side / 2, side);

    private SceneSprite Add(Sprite? picture, SKRect? place)
    {
        if (picture != null) m_parts.Add((picture, place));
        return this;
    }

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        foreach (var (picture, place) in m_parts)
        {
            var there = place ?? SKRect.Create(rect.Size);
            there.Offset(rect.Location);
            picture.Draw(canvas, there, color);
        }
    }

    private sealed class Parts(List<(Sprite, SKRect?)> parts)
    {
        private readonly List<(Sprite, SKRect?)> m_parts = parts;

        public override bool Equals(object? other) => other is Parts parts && parts.m_parts.SequenceEqual(m_parts);
        public override int GetHashCode() => m_parts.Aggregate(0, HashCode.Combine);
    }
}

internal sealed class TurnedSprite(Sprite picture, float angle) : Sprite($"turned {picture}")
{
    protected override object Made => (picture, angle);
    public override Vector2 Size => picture.Size;
    public override bool TakesLong => picture.TakesLong;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        canvas.Save();
        canvas.RotateDegrees(angle, rect.MidX, rect.MidY);
        picture.Draw(canvas, rect, color);
        canvas.Restore();
    }
}

/// <summary>Nothing but colour.</summary>
public sealed class FillSprite(Fill fill) : Sprite("fill")
{
    protected override object Made => fill;
    public override Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var paint = fill.Times(color).Paint(canvas, rect);
        canvas.DrawRect(rect, paint);
    }
}

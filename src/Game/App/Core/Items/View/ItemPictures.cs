using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Items;

/// How a thing is shown: in a card, in the head of a window, and alone in its whole size.
public static class ItemPictures
{
    /// Of the height of the hall: where things stand, and how far above it the floor begins.
    private const float Ground = 0.7f, Horizon = 0.114f;

    /// A place fills its frame, other things stand in the light of their tier.
    public static bool IsPlace(this ItemConfig item) => item.GroupName == ItemsConstants.CulturalSitesName;

    public static Sprite? OnStage(this ItemConfig item) =>
        item.IsPlace() ? new CoverSprite(item.Data.ItemSprite, 50)
        : new StageSprite(item.Data.ItemSprite, item.BackgroundColor, behind: item.Data.IsPurchased ? null : item.Background);

    public static Sprite InDoor(this ItemConfig item, SKColor light) =>
        item.IsPlace() ? new SceneSprite().With(new CoverSprite(item.Data.ItemSprite, 0)).With(new Fill(Look.Night.WithAlpha(0), Look.Night.WithAlpha(200))) : new DoorSprite(item.Data.ItemSprite, light);

    /// In the air a plane throws no shadow, and ships have the whole sea.
    public static Sprite? InScene(this Sprite? vehicle, string group) =>
        group is ItemsConstants.PlanesName or ItemsConstants.ShipsName && vehicle is DrawingSprite drawing ? drawing.With(recipe => recipe with { HasGround = false }) : vehicle;

    /// What could stand here lies in the dusk.
    public static readonly SKColor Dream = new(0x92, 0x9A, 0xD8, 225);

    /// The sign on what could be his.
    public static Node Plus(float side) =>
        Kit.Frame(Look.GreenFill, side / 2, 16).Named("Plus").Square(side).Holding(Kit.Icon(MaterialIconKind.PlusThick, 0.6f * side, Look.Text).At(0.5f, 0.5f));

    /// `isDream`: the player has none yet.
    public static Sprite InHead(this ItemConfig item, float width, float height, bool isDream)
    {
        var picture = isDream ? new TintedSprite(item.Data.ItemSprite, Dream) : item.Data.ItemSprite;
        // Its title stands upon it.
        if (item.IsPlace()) return new SceneSprite().With(new CoverSprite(picture, 0)).With(new FillSprite(new Fill(Look.Night.WithAlpha(235), Look.Night.WithAlpha(0))), 0, 0, width, 520);
        var light = item.BackgroundColor.Mix(Look.Sky, 0.25);
        var scene = new SceneSprite().With(new Fill(light.Mix(Look.Night, 0.1), light.Mix(Look.Night, 0.65)))
            .Glow(light.Mix(SKColors.White, 0.3), width / 2, 0.5f * height, 0.6f * width).Rays(SKColors.White.WithAlpha(40), width / 2, 0.55f * height, 0.8f * width);
        // What he begins with is told below it.
        var (ground, size) = isDream ? (0.79f * height, 0.78f * height) : (0.9f * height, height);
        // Raccoons and robots look over the lower edge, all else stands on a ring.
        if (item.TypeName == ItemsConstants.NftName) return scene.Standing(picture, width / 2, 1.04f * height, 0.86f * height);
        scene.With(new RingSprite(light), 0.055f * width, ground - 0.2f * height, 0.89f * width, 0.27f * height);
        var side = item.Data.ItemSprite is DrawingSprite { Foot: < 0.8f } ? 1.12f : 0.84f;
        return scene.Standing(picture, width / 2, ground, side * size);
    }

    /// In a hall with a floor that shines.
    public static Sprite InHall(this ItemConfig item, Sprite? picture, float width, float height)
    {
        if (item.IsPlace()) return new CoverSprite(picture, 0);
        var (light, ground, side) = (item.BackgroundColor, Ground * height, 0.95f * width);
        return new SceneSprite().With(new Fill(light.Mix(Look.Violet, 0.3), Look.Night))
            .Glow(light.Mix(SKColors.White, 0.45), width / 2, 0.45f * height, 0.75f * width).Rays(SKColors.White.WithAlpha(46), width / 2, 0.45f * height, 1.1f * width)
            .Spark(SKColors.White.WithAlpha(200), 0.17f * width, 0.2f * height, 60).Spark(SKColors.White.WithAlpha(220), 0.82f * width, 0.16f * height, 80).Spark(SKColors.White.WithAlpha(180), 0.9f * width, 0.42f * height, 46)
            .With(new FloorSprite(picture, light), 0, ground - Horizon * height, width, height - ground + Horizon * height)
            .Standing(picture, width / 2, ground, side);
    }

    private sealed class TintedSprite(Sprite? thing, SKColor tint) : Sprite($"{thing} tinted")
    {
        protected override object Made => (thing, tint);
        public override bool TakesLong => thing is { TakesLong: true };
        public override Vector2 Size => thing?.Size ?? default;
        public override float Foot => thing?.Foot ?? 1;
        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color) => thing?.Draw(canvas, rect, tint.Times(color));
    }

    /// Fills its frame whatever the shape of that is; what is too much is cut off above and below.
    private sealed class CoverSprite(Sprite? picture, float radius) : Sprite($"all of {picture}")
    {
        protected override object Made => (picture, radius);
        public override bool TakesLong => picture is { TakesLong: true };
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            var side = MathF.Max(rect.Width, rect.Height);
            canvas.Save();
            using (var frame = new SKRoundRect(rect, radius)) canvas.ClipRoundRect(frame, antialias: true);
            picture?.Draw(canvas, SKRect.Create(rect.MidX - side / 2, rect.Top - 0.45f * (side - rect.Height), side, side), color);
            canvas.Restore();
        }
    }

    /// The dark floor, with the thing upside down in it.
    private sealed class FloorSprite(Sprite? thing, SKColor light) : Sprite($"floor below {thing}")
    {
        protected override object Made => (thing, light);
        public override bool TakesLong => thing is { TakesLong: true };
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            var (ground, side) = (rect.Top + Horizon / (1 - Ground + Horizon) * rect.Height, 0.95f * rect.Width);
            using (var floor = new Fill(light.Mix(Look.Night, 0.7), Look.Night).Paint(canvas, rect)) canvas.DrawRect(rect, floor);
            new RingSprite(light).Draw(canvas, new SKRect(rect.Left + 10, ground - 90, rect.Right - 10, ground + 100), color);
            if (thing is not DrawingSprite drawing) return;
            canvas.Save();
            canvas.ClipRect(new SKRect(rect.Left, ground, rect.Right, rect.Bottom));
            canvas.SaveLayer(new SKPaint { Color = SKColors.White.WithAlpha(46) });
            canvas.Scale(1, -1, 0, ground);
            drawing.With(recipe => recipe with { HasGround = false }).Draw(canvas, SKRect.Create(rect.MidX - side / 2, ground - side * drawing.Foot, side, side), color);
            canvas.Restore();
            canvas.Restore();
            // The reflection fades.
            var depth = new SKRect(rect.Left, ground + 110, rect.Right, rect.Bottom);
            using var fade = new Fill(Look.Night.WithAlpha(0), Look.Night).Paint(canvas, depth);
            canvas.DrawRect(depth, fade);
        }
    }

    /// The ring of light on which a thing stands.
    private sealed class RingSprite(SKColor light) : Sprite("ring of light")
    {
        protected override object Made => light;
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            using var ring = new SKPaint { IsAntialias = true, Color = light.Mix(SKColors.White, 0.4).WithAlpha(60) };
            canvas.DrawOval(rect, ring);
            (ring.Style, ring.StrokeWidth, ring.Color) = (SKPaintStyle.Stroke, 4, light.Mix(SKColors.White, 0.6).WithAlpha(130));
            canvas.DrawOval(rect, ring);
        }
    }
}

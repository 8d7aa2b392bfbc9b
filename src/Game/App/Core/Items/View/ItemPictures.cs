using System.Numerics;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>Pictures of things: in a card, in a door, in the head of a window, and alone in whole size.</summary>
public static class ItemPictures
{
    /// <summary>Shares of the height of the hall: where things stand, and how far above it the floor begins.</summary>
    private const float Ground = 0.67f, Horizon = 0.114f;
    /// <summary>Room for a thing in the head of a window.</summary>
    private const float BelowTitle = 236, MostWidth = 820;
    /// <summary>Share of the height of the hall where the picture of a place ends.</summary>
    private const float PlaceFoot = 0.88f;

    /// <summary>The lower end of the light.</summary>
    private static readonly SKColor s_deep = new(0x10, 0x16, 0x52), s_dusk = new(0x22, 0x18, 0x66);

    /// <summary>A place fills its frame, other things stand in the light of their tier.</summary>
    public static bool IsPlace(this ItemConfig item) => item.GroupName == ItemsConstants.CulturalSitesName;

    public static Sprite? OnStage(this ItemConfig item) =>
        item.IsPlace() ? new CoverSprite(item.Data.ItemSprite, 50)
        : new StageSprite(
            item.GroupName == ItemsConstants.PlanesName ? item.Data.ItemSprite.InScene(item.GroupName) : item.Data.ItemSprite,
            item.BackgroundColor,
            behind: item.Background == null ? null : new CoverSprite(item.Background, 0), isBust: item.TypeName == ItemsConstants.NftName);

    /// <summary>Vehicle without its ground: a plane in the air throws no shadow, and ships have the whole sea.</summary>
    public static Sprite? InScene(this Sprite? vehicle, string group) =>
        group is ItemsConstants.PlanesName or ItemsConstants.ShipsName && vehicle is DrawingSprite drawing
            ? drawing.With(recipe => recipe with { HasGround = false })
            : vehicle;

    public static Sprite InHead(this ItemConfig item, float width, float height) =>
        // The sky is darkened behind the window's title.
        item.IsPlace() ? new SceneSprite()
            .With(new CoverSprite(item.Data.ItemSprite, 0, cutAbove: 0))
            .With(new FillSprite(new Fill(s_dusk.WithAlpha(225), s_dusk.WithAlpha(0))), 0, 0, width, 460)
        : item.Data.ItemSprite.InHead(item.BackgroundColor, width, height, isBust: item.TypeName == ItemsConstants.NftName);

    /// <summary>Raccoons and robots look over the lower edge.</summary>
    public static Sprite InHead(this Sprite? picture, SKColor light, float width, float height, bool isBust)
    {
        var scene = new SceneSprite().With(new Fill(light, light.Mix(s_deep, 0.75)))
            .Glow(light.Mix(SKColors.White, 0.25), width / 2, 0.55f * height, 0.45f * width)
            .Rays(light.Mix(SKColors.White, 0.45).WithAlpha(62), width / 2, 0.55f * height, 0.8f * width)
            .Spark(SKColors.White.WithAlpha(210), 0.13f * width, 0.55f * height, 56)
            .Spark(SKColors.White.WithAlpha(230), 0.87f * width, 0.42f * height, 70)
            .Spark(SKColors.White.WithAlpha(170), 0.93f * width, 0.64f * height, 40);
        var edge = isBust ? height : height - 80;
        if (!isBust) scene.With(new RingSprite(light), 0.055f * width, edge - 150, 0.89f * width, 200);
        return scene.With(new FittedSprite(picture), (width - MostWidth) / 2, BelowTitle, MostWidth, edge - BelowTitle);
    }

    /// <summary>A raccoon or robot looks over a counter; there is room for words on it.</summary>
    public static Sprite InDoor(this Sprite? bust, SKColor light, float width, float height)
    {
        const float counter = 146;
        return new SceneSprite()
            .With(new DoorSprite(null, light))
            .With(new FittedSprite(bust), 40, 28, width - 80, height - 28 - counter)
            .With(new FillSprite(new Fill(light.Mix(Look.Night, 0.45), light.Mix(Look.Night, 0.75))), 0, height - counter, width, counter)
            .With(new FillSprite(light.Mix(SKColors.White, 0.4)), 0, height - counter, width, 6);
    }

    /// <summary>Hall with a floor that shines and goes on below the `height`.</summary>
    public static Sprite InHall(this ItemConfig item, Sprite? picture, float width, float height)
    {
        if (item.IsPlace()) return picture.AsWholePlace(height);
        var (light, ground, side) = (item.BackgroundColor, Ground * height, 0.95f * width);
        // The drawing of a ship has its own water: the floor is the sea and mirrors nothing.
        var mirrored = item.GroupName == ItemsConstants.ShipsName ? null : picture;
        // The light in the middle has the colour of the thing.
        var glow = ((picture as DrawingSprite)?.Light.Mix(light, 0.5) ?? light).Mix(SKColors.White, 0.2);
        return new SceneSprite().With(new Fill(light.Mix(s_dusk, 0.5), light))
            .Glow(glow, width / 2, 0.46f * height, 0.85f * width)
            .Glow(glow.Mix(SKColors.White, 0.45), width / 2, 0.46f * height, 0.4f * width)
            .Rays(glow.Mix(SKColors.White, 0.4).WithAlpha(50), width / 2, 0.46f * height, 1.1f * width)
            .Spark(SKColors.White.WithAlpha(200), 0.17f * width, 0.2f * height, 60)
            .Spark(SKColors.White.WithAlpha(220), 0.82f * width, 0.16f * height, 80)
            .Spark(SKColors.White.WithAlpha(180), 0.9f * width, 0.42f * height, 46)
            .With(new FillSprite(DepthsOf(light)), 0, height - 1, width, height)
            .With(new FloorSprite(mirrored, light), 0, ground - Horizon * height, width, height - ground + Horizon * height)
            .Standing(picture, width / 2, ground, side);
    }

    public static Sprite AsWholePlace(this Sprite? picture, float height) => new WholeSprite(picture, PlaceFoot * height);

    private static SKColor DepthsOf(SKColor light) => light.Mix(Look.Night, 0.82);

    /// <summary>Fills its frame whatever the shape of that is; what is too much is cut off, `cutAbove` of it above.</summary>
    private sealed class CoverSprite(Sprite? picture, float radius, float cutAbove = 0.45f) : Sprite($"all of {picture}")
    {
        protected override object Made => (picture, radius, cutAbove);
        public override bool TakesLong => picture is { TakesLong: true };
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            var side = MathF.Max(rect.Width, rect.Height);
            canvas.Save();
            using (var frame = new SKRoundRect(rect, radius)) canvas.ClipRoundRect(frame, antialias: true);
            picture?.Draw(canvas, SKRect.Create(rect.MidX - side / 2, rect.Top - cutAbove * (side - rect.Height), side, side), color);
            canvas.Restore();
        }
    }

    /// <summary>Picture as wide as its frame. Above it its sky goes on, up into the dusk, and below it the ground.</summary>
    private sealed class WholeSprite(Sprite? picture, float foot) : Sprite($"whole {picture}")
    {
        /// <summary>Share of the picture in which what it cuts off comes out of the sky, and goes into the ground.</summary>
        private const float Fading = 0.08f;
        /// <summary>The outermost pixels are soft: sky and ground begin a little further inside.</summary>
        private const float Soft = 6;

        protected override object Made => (picture, foot);
        public override bool TakesLong => picture is { TakesLong: true };
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            if (picture == null) return;
            var side = rect.Width;
            var whole = SKRect.Create(rect.Left, rect.Top + foot - side, side, side);
            picture.Draw(canvas, whole, color);

            var (sky, ground) = EdgesOf(picture);
            GoOn(canvas, rect, sky.Times(color), whole.Top + Soft, Fading * side - Soft);
            GoOn(canvas, rect, ground.Times(color), whole.Bottom - Soft, Soft - Fading * side);
            var above = rect with { Bottom = whole.Top + Fading * side };
            using var dusk = new Fill(s_dusk.WithAlpha(225), s_dusk.WithAlpha(0)).Paint(canvas, above);
            canvas.DrawRect(above, dusk);
        }

        /// <summary>The colour fills all beyond the `edge`, and fades over this distance into the picture.</summary>
        private static void GoOn(SKCanvas canvas, SKRect rect, SKColor color, float edge, float distance)
        {
            var isAbove = distance > 0;
            using (var plain = new SKPaint { Color = color }) canvas.DrawRect(isAbove ? rect with { Bottom = edge } : rect with { Top = edge }, plain);
            var fade = isAbove ? rect with { Top = edge, Bottom = edge + distance } : rect with { Top = edge + distance, Bottom = edge };
            using var fading = new Fill(color, color.WithAlpha(0), isAbove ? -90 : 90).Paint(canvas, fade);
            // No seam where both meet.
            canvas.DrawRect(isAbove ? fade with { Top = edge - Soft } : fade with { Bottom = edge + Soft }, fading);
        }

        /// <summary>The colours along its upper and lower edge, behind whatever reaches those: that is brighter.</summary>
        private static (SKColor Sky, SKColor Ground) EdgesOf(Sprite picture)
        {
            const int side = 64;
            using var small = new SKBitmap(side, side);
            using (var canvas = new SKCanvas(small)) picture.Draw(canvas, SKRect.Create(side, side), SKColors.White);
            return (Middle(1), Middle(side - 2));

            SKColor Middle(int row) => small.Pixels.Skip(row * side).Take(side).OrderBy(pixel => pixel.Red + pixel.Green + pixel.Blue).ElementAt(side / 3);
        }
    }

    /// <summary>The dark floor, with the thing upside down in it.</summary>
    private sealed class FloorSprite(Sprite? thing, SKColor light) : Sprite($"floor below {thing}")
    {
        protected override object Made => (thing, light);
        public override bool TakesLong => thing is { TakesLong: true };
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            var (ground, side) = (rect.Top + Horizon / (1 - Ground + Horizon) * rect.Height, 0.95f * rect.Width);
            var depths = DepthsOf(light);
            using (var floor = new Fill(light.Mix(Look.Night, 0.55), depths).Paint(canvas, rect)) canvas.DrawRect(rect, floor);
            new RingSprite(light).Draw(canvas, new SKRect(rect.Left + 10, ground - 90, rect.Right - 10, ground + 100), color);
            if (thing is not DrawingSprite drawing)
            {
                Glitter(canvas, rect.MidX, ground);
                return;
            }
            canvas.Save();
            canvas.ClipRect(new SKRect(rect.Left, ground, rect.Right, rect.Bottom));
            using var faint = new SKPaint { Color = SKColors.White.WithAlpha(46) };
            canvas.SaveLayer(faint);
            canvas.Scale(1, -1, 0, ground);
            drawing.With(recipe => recipe with { HasGround = false })
                .Draw(canvas, SKRect.Create(rect.MidX - side / 2, ground - side * drawing.Foot, side, side), color);
            canvas.Restore();
            canvas.Restore();
            // The reflection fades, and leaves no seam where it ends.
            var depth = new SKRect(rect.Left, ground + 110, rect.Right, ground + 400);
            using var fade = new Fill(depths.WithAlpha(0), depths).Paint(canvas, depth);
            canvas.DrawRect(depth, fade);
            (fade.Shader, fade.Color) = (null, depths);
            canvas.DrawRect(new SKRect(rect.Left, depth.Bottom - 2, rect.Right, rect.Bottom), fade);
        }

        /// <summary>Light on the sea in front of a ship, narrower and fainter towards the player.</summary>
        private void Glitter(SKCanvas canvas, float middle, float ground)
        {
            const int Lines = 6;
            using var paint = new SKPaint { IsAntialias = true };
            for (var i = 0; i < Lines; i++)
            {
                var (width, x) = (620 - 80 * i, middle + (i % 2 == 0 ? -50 : 60));
                paint.Color = light.Mix(SKColors.White, 0.45).WithAlpha((byte)(110 - 15 * i));
                canvas.DrawRoundRect(x - width / 2, ground + 190 + 68 * i, width, 14, 7, 7, paint);
            }
        }
    }

    /// <summary>The ring of light on which a thing stands.</summary>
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

using System.Numerics;
using App.Core.Cards;
using App.Core.Items;
using SkiaSharp;

namespace App.Core.Offers;

/// <summary>The goods of an offer in one picture: the first stands in front, the second behind it on the right.</summary>
public static class OfferScene
{
    /// <summary>Part of the height at which the floor begins.</summary>
    private const float Horizon = 0.62f;
    /// <summary>Colour behind what is told.</summary>
    private static readonly SKColor s_beside = new(0x46, 0x26, 0xB8);
    private static readonly SKColor s_sky = new(0x3A, 0x1E, 0xB0, 200);
    /// <summary>Colour into which the ground fades.</summary>
    public static readonly SKColor Foreground = new(0x22, 0x17, 0x70);

    /// <summary>Goods in their own light, between `top` and `ground`; the second one reaches down to `behind`.</summary>
    public static SceneSprite Of(OfferGoods goods, SKColor light, float width, float height, float top, float ground, float behind) =>
        new SceneSprite().With(new Fill(light, light.Mix(Foreground, 0.6)))
            .Glow(light.Mix(SKColors.White, 0.4), 0.32f * width, 0.5f * height, 0.5f * width)
            .Rays(light.Mix(SKColors.White, 0.65).WithAlpha(80), 0.32f * width, 0.5f * height, 0.9f * width)
            .With(new FillSprite(new Fill(Foreground.WithAlpha(50), Foreground.WithAlpha(150))), 0, Horizon * height, width, height - Horizon * height)
            .Holding(goods, 0, width, top, ground, behind);

    /// <summary>Goods where they belong: on a street, at sea, in the sky, on a pedestal. Square, with shade for a title.</summary>
    public static SceneSprite InPlace(OfferGoods goods, float side)
    {
        // The shade reaches over the edges: no line of the bright place stays beside it.
        const float Over = 4;
        var (place, ground) = PlaceOf(goods);
        return new SceneSprite().With(AssetCatalog.Picture(place), 0, 0, side)
            .With(new FillSprite(new Fill(s_sky, s_sky.WithAlpha(0))), -Over, 0, side + 2 * Over, 0.4f * side)
            .With(new FillSprite(new Fill(Foreground.WithAlpha(0), Foreground)), -Over, 0.8f * side, side + 2 * Over, 0.2f * side + 1)
            .Spark(SKColors.White, 0.12f * side, 0.42f * side, 90)
            .Spark(SKColors.White, 0.9f * side, 0.45f * side, 110)
            .Spark(SKColors.White, 0.83f * side, 0.31f * side, 56)
            .Spark(SKColors.White, 0.06f * side, 0.52f * side, 50)
            .Holding(goods, 0, side, 0.3f * side, ground * side);
    }

    /// <summary>
    /// The same place in a wide card: the things stand on its right, what is told about them on its left, and the foreground lies in the dark.
    /// </summary>
    public static SceneSprite Beside(OfferGoods goods, float width, float height, float top, float ground)
    {
        const float Told = 0.4f;
        var (picture, foot) = PlaceOf(goods);
        var (place, above, below) = (AssetCatalog.Picture(picture), ground - foot * width, ground + (1 - foot) * width);
        // The scene's middle is where the things stand; on the left it begins once more.
        return new SceneSprite().With(place, (Told / 2 - 1) * width, above, width).With(place, Told / 2 * width, above, width)
            .With(new FillSprite(new Fill(Foreground.WithAlpha(0), Foreground)), 0, below - 0.2f * width, width, 0.2f * width)
            .With(new FillSprite(Foreground), 0, below - 1, width, MathF.Max(0, height - below + 1))
            .With(new FillSprite(s_beside), 0, 0, 0.2f * width + 1, height)
            .With(new FillSprite(new Fill(s_beside, s_beside.WithAlpha(0), 0)), 0.2f * width, 0, 0.56f * width, height)
            .Holding(goods, Told * width, width, top, ground);
    }

    /// <summary>`Ground` is a part of the height.</summary>
    private static (string Picture, float Ground) PlaceOf(OfferGoods goods) => (goods.RewardCard, goods.Items.FirstOrDefault()?.GroupName) switch
    {
        (null, ItemsConstants.CarsName or ItemsConstants.BikesName) => ("background_items_offer_car", 0.9f),
        (null, ItemsConstants.ShipsName) => ("background_items_offer_ship", 0.92f),
        (null, ItemsConstants.PlanesName) => ("background_items_offer_plane", 0.96f),
        (_, ItemsConstants.ShipsName) => ("background_items_possibilities_offer", 0.86f),
        _ => ("background_items_achievements_offer", 0.79f),
    };

    private static SceneSprite Holding(this SceneSprite scene, OfferGoods goods, float left, float right, float top, float ground, float? behind = null)
    {
        var width = right - left;
        List<Sprite?> things = [.. goods.Items.Select(item => item.Data.ItemSprite)];
        if (goods.RewardCard != null) things.Add(new TiltedSprite(goods.RewardCard.GetSprite()));
        if (things.Count == 0 && goods.Extras is [var extra, ..]) things.Add(AssetCatalog.Picture(extra.Picture));
        // Cards are flat: with the width they get their size.
        var second = things.ElementAtOrDefault(1) is TiltedSprite ? 0.47f : 0.41f;
        if (things.Count > 1) Stand(things[1], (0.98f - second / 2) * width, behind ?? ground - 0.2f * (ground - top), second * width);
        if (things.Count > 0)
            Stand(things[0], (things.Count > 1 ? 0.305f : 0.5f) * width, ground, (things.Count > 1 ? 0.53f : left > 0 ? 0.96f : 0.8f) * width);
        return scene;

        // Makes a thing as large as there is room.
        void Stand(Sprite? thing, float middle, float foot, float largest) =>
            scene.With(new FittedSprite(thing), left + middle - largest / 2, top, largest, foot - top);
    }

    /// <summary>A card, a little aslant in its square.</summary>
    private sealed class TiltedSprite(Sprite? card) : Sprite($"tilted {card}")
    {
        private const float Shape = CardView.Height / CardView.Width, Angle = 8;

        protected override object Made => card ?? (object)"";
        public override bool TakesLong => card is { TakesLong: true };
        public override Vector2 Size => default;
        public override float Foot => Body.Bottom;
        public override SKRect Body
        {
            get
            {
                var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
                var (width, height) = (cos + Shape * sin, Shape * cos + sin);
                return SKRect.Create((1 - width) / 2, (1 - height) / 2, width, height);
            }
        }

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            var place = SKRect.Create(rect.Left, rect.MidY - Shape * rect.Width / 2, rect.Width, Shape * rect.Width);
            canvas.Save();
            canvas.RotateDegrees(Angle, rect.MidX, rect.MidY);
            using (var shade = new SKPaint
            {
                IsAntialias = true,
                Color = Look.Night.WithAlpha(90),
                MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14)
            })
                canvas.DrawRoundRect(SKRect.Create(place.Left, place.Top + 20, place.Width, place.Height), 40, 40, shade);
            using (var frame = new SKRoundRect(place, 0.07f * rect.Width)) canvas.ClipRoundRect(frame, antialias: true);
            card?.Draw(canvas, place, color);
            canvas.Restore();
        }
    }
}

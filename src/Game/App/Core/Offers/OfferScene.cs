using System.Numerics;
using SkiaSharp;

namespace App.Core.Offers;

/// The goods of an offer in their own light, side by side on one ground.
public static class OfferScene
{
    public static SceneSprite Of(OfferGoods goods, SKColor light, float width, float height, float ground)
    {
        var pictures = PicturesOf(goods);
        var scene = new SceneSprite().With(new Fill(light.Mix(Look.Violet, 0.35), light.Mix(Look.Night, 0.6)))
            .Glow(light.Mix(SKColors.White, 0.35), width / 2, 0.5f * height, 0.5f * width).Rays(SKColors.White.WithAlpha(44), width / 2, 0.5f * height, 0.9f * width);
        // In a low frame what is wide may be larger than its room: it is low itself.
        var zoom = width > 1.8f * height ? 1.3f : pictures.Count > 1 ? 0.95f : 0.85f;
        var side = MathF.Min(ground * zoom, 0.96f * width / Math.Max(1, 0.9f * pictures.Count));
        for (var i = 0; i < pictures.Count; i++)
        {
            var middle = width / 2 + (i - (pictures.Count - 1) / 2f) * 0.88f * side;
            if (pictures[i].IsCard) scene.With(new TiltedSprite(pictures[i].Picture), middle - 0.46f * side, 0.5f * ground - 0.28f * side, 0.92f * side, 0.58f * side);
            else scene.Standing(pictures[i].Picture, middle, ground, side);
        }
        return scene;
    }

    private static List<(Sprite? Picture, bool IsCard)> PicturesOf(OfferGoods goods)
    {
        List<(Sprite?, bool)> pictures = [.. goods.Items.Select(item => (item.Data.ItemSprite, false))];
        if (goods.Card != null) pictures.Add((goods.Card.GetSprite(), true));
        if (pictures.Count == 0 && goods.Places > 0) pictures.Add((AssetCatalog.Picture("icon_shop_expansion"), false));
        return pictures;
    }

    /// A card, a little aslant.
    private sealed class TiltedSprite(Sprite? picture) : Sprite($"tilted {picture}")
    {
        protected override object Made => picture!;
        public override bool TakesLong => picture is { TakesLong: true };
        public override Vector2 Size => default;

        public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
        {
            canvas.Save();
            canvas.RotateDegrees(8, rect.MidX, rect.MidY);
            using (var frame = new SKRoundRect(rect, 0.07f * rect.Width)) canvas.ClipRoundRect(frame, antialias: true);
            picture?.Draw(canvas, rect, color);
            canvas.Restore();
        }
    }
}

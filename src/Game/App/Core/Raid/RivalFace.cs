using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Rivals are raccoons in a woollen hat. Its colour and what else they wear follow from their names: whoever comes again is recognised.</summary>
public static class RivalFace
{
    private static readonly SKColor[] s_hats =
        [new(0x4C, 0x5F, 0xD0), Look.Pink, Look.DeepGreen, Look.Orange, new(0x8A, 0x2F, 0xD0), new(0x1F, 0xA8, 0xB8), Look.Red];
    private static readonly string[] s_things = ["rival-bobble", "rival-shades", "rival-scarf", "rival-patch", "rival-moustache", "rival-monocle"];

    public static Sprite Portrait(string name) => new StageSprite(Of(name), Look.Red, 1.08f, isBust: true);

    public static Sprite Of(string name)
    {
        var number = name.Aggregate(0u, (sum, letter) => 31 * sum + letter);
        var raccoon = (DrawingSprite)AssetCatalog.Picture("rival")!;
        return new SceneSprite()
            .With(raccoon.With(recipe => recipe with { Second = s_hats[number % s_hats.Length] }))
            .With(AssetCatalog.Picture(s_things[number / s_hats.Length % s_things.Length]));
    }
}

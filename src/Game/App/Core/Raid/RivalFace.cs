using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Rivals are raccoons in a woollen hat. Its colour and what else they wear follow from their names: whoever comes again is recognised.</summary>
public static class RivalFace
{
    private static readonly SKColor[] s_hats =
    [
        new(0x4C, 0x5F, 0xD0), Look.Pink, Look.DeepGreen, Look.Orange, new(0x8A, 0x2F, 0xD0),
        new(0x1F, 0xA8, 0xB8), Look.Red, Look.Gold, new(0x3A, 0x3F, 0x66), new(0xD8, 0xDE, 0xF4),
    ];
    private static readonly string[] s_faces = ["rival-shades", "rival-patch", "rival-moustache", "rival-monocle"], s_clothes = ["rival-bobble", "rival-scarf"];

    internal static uint NumberOf(string name) => name.Aggregate(0u, (sum, letter) => 37 * sum + letter);

    public static Sprite Portrait(string name) => new StageSprite(Of(name), Look.Red, 1.08f, isBust: true);

    public static Sprite Of(string name)
    {
        var number = NumberOf(name);
        var raccoon = (DrawingSprite)AssetCatalog.Picture("rival")!;
        var (hat, face, clothes) = (Next(s_hats), Next(s_faces), Next(s_clothes));
        return new SceneSprite()
            .With(raccoon.With(recipe => recipe with { Second = hat }))
            .With(AssetCatalog.Picture(clothes))
            .With(AssetCatalog.Picture(face));

        T Next<T>(T[] all)
        {
            var one = all[number % all.Length];
            number /= (uint)all.Length;
            return one;
        }
    }
}

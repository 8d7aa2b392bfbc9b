using SkiaSharp;
using Xunit;

namespace Engine.Tests.Drawing;

public class FittedSpriteTests
{
    private const string Shadow = """<ellipse cx="50" cy="90" rx="40" ry="4" fill="#000" opacity=".3"/>""";

    /// <summary>The frame is 200 wide and 100 high.</summary>
    [Theory]
    [InlineData("""<rect x="30" y="70" width="40" height="20" fill="red"/>""" + Shadow, 0, 0, 200, 100)]
    [InlineData("""<rect x="40" y="70" width="20" height="20" fill="red"/>""" + Shadow, 50, 0, 150, 100)]
    [InlineData("""<rect x="10" y="60" width="80" height="30" fill="red"/>""" + Shadow, 0, 25, 200, 100)]
    [InlineData("""<rect x="10" y="20" width="80" height="30" fill="red"/>""" + Shadow, 0, 12, 200, 88)]
    public void A_thing_fills_its_frame_and_stands_or_flies_in_it(string thing, int left, int top, int right, int bottom)
    {
        var drawing = new Thing($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">{thing}</svg>""");
        using var picture = new SKBitmap(200, 100);
        using (var canvas = new SKCanvas(picture)) new FittedSprite(drawing).Draw(canvas, SKRect.Create(200, 100), SKColors.White);

        var red = Enumerable.Range(0, 200 * 100).Where(i => picture.GetPixel(i % 200, i / 200).Red > 128).ToArray();
        int[] found = [red.Min(i => i % 200), red.Min(i => i / 200), red.Max(i => i % 200) + 1, red.Max(i => i / 200) + 1];
        Assert.All(found.Zip([left, top, right, bottom]), pair => Assert.InRange(pair.First, pair.Second - 6, pair.Second + 6));
    }

    private sealed class Thing(string svg) : SvgSprite("thing", () => svg)
    {
        public override float Foot => 0.9f;
    }
}

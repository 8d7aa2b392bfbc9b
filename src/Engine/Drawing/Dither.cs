using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Mixes neighbouring pixels where a colour lies between two values: dark gradients would show stripes otherwise.</summary>
internal static class Dither
{
    /// <summary>The pattern repeats after so many pixels.</summary>
    public const int Side = 8;

    private static readonly float[] s_pattern = [.. Enumerable.Range(0, Side * Side).Select(i => (Order(i % Side, i / Side) + 0.5f) / (Side * Side))];

    /// <summary>Blue, green, red and alpha from 0 to 255, the colours multiplied by alpha.</summary>
    public static Vector4 Exact(SKColor color) => new Vector4(color.Blue, color.Green, color.Red, 255) * (color.Alpha / 255f);

    public static uint Pixel(Vector4 exact, int x, int y)
    {
        exact += new Vector4(s_pattern[(y % Side) * Side + x % Side]);
        return (uint)exact.X | (uint)exact.Y << 8 | (uint)exact.Z << 16 | (uint)exact.W << 24;
    }

    // The order of the dots: each number once, neighbours far apart.
    private static int Order(int x, int y)
    {
        var order = 0;
        for (var bit = 0; bit < 3; bit++, x >>= 1, y >>= 1) order = order << 2 | ((x ^ y) & 1) << 1 | y & 1;
        return order;
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>Reads and mixes colours.</summary>
public static class Colors
{
    private static readonly Dictionary<string, SKColor> s_names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = SKColors.Black,
        ["white"] = SKColors.White,
        ["red"] = SKColors.Red,
        ["green"] = new(0, 128, 0),
        ["blue"] = SKColors.Blue,
        ["yellow"] = SKColors.Yellow,
        ["orange"] = SKColors.Orange,
        ["purple"] = SKColors.Purple,
        ["grey"] = SKColors.Gray,
        ["gray"] = SKColors.Gray,
        ["cyan"] = SKColors.Cyan,
        ["magenta"] = SKColors.Magenta,
        ["lime"] = SKColors.Lime,
        ["teal"] = SKColors.Teal,
        ["silver"] = SKColors.Silver,
    };

    /// <summary>Reads "#RGB", "#RRGGBB", "#RRGGBBAA" (alpha last) and the plain names.</summary>
    public static bool TryParse(string? text, out SKColor color)
    {
        color = default;
        text = text?.Trim() ?? "";
        if (s_names.TryGetValue(text, out color)) return true;
        if (text.Length is not (4 or 5 or 7 or 9) || text[0] != '#') return false;
        var digits = text[1..];
        if (digits.Length <= 4) digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (!uint.TryParse(digits, System.Globalization.NumberStyles.AllowHexSpecifier, null, out var value)) return false;
        if (digits.Length == 6) value = value << 8 | 0xFF;
        color = new SKColor((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    /// <summary>"#RRGGBB", for the marks in a text.</summary>
    public static string Code(this SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";

    /// <summary>Colour on the way from one to another: 0 is the first, 1 the second.</summary>
    public static SKColor Mix(this SKColor color, SKColor other, double share)
    {
        byte Between(byte a, byte b) => (byte)Math.Clamp(Math.Round(a + (b - a) * share), 0, 255);
        return new SKColor(Between(color.Red, other.Red), Between(color.Green, other.Green),
            Between(color.Blue, other.Blue), Between(color.Alpha, other.Alpha));
    }

    /// <summary>The colour seen through a glass of the other one.</summary>
    public static SKColor Times(this SKColor color, SKColor other) =>
        new((byte)(color.Red * other.Red / 255), (byte)(color.Green * other.Green / 255),
            (byte)(color.Blue * other.Blue / 255), (byte)(color.Alpha * other.Alpha / 255));

    /// <summary>One translucent colour on the other.</summary>
    public static SKColor On(this SKColor color, SKColor below)
    {
        var alpha = color.Alpha + below.Alpha * (255 - color.Alpha) / 255;
        return alpha == 0 ? color : color.Mix(below, 1 - (double)color.Alpha / alpha).WithAlpha((byte)alpha);
    }
}

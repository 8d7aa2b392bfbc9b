using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>A drawing in words: its file, and what is different from it. The files have names for what can be changed.</summary>
public sealed partial record DrawingRecipe(string File)
{
    private const string Lit = "fill=\"#FFE9A8\"";
    private static readonly SKColor s_shade = new(0x1B, 0x14, 0x46);

    /// <summary>The colours of the gradients "a" and "b".</summary>
    public SKColor? Main { get; init; }
    public SKColor? Second { get; init; }
    /// <summary>The shadow or the water below it, of the class "ground".</summary>
    public bool HasGround { get; init; } = true;
    /// <summary>The chip of a card and the waves beside it, of the class "chip".</summary>
    public bool HasChip { get; init; } = true;
    /// <summary>How deep the part of the class "rise" stands in the earth: a house lacks a floor every 80 units.</summary>
    public float Sunk { get; init; }
    /// <summary>Groups "add1", "add2" … that are drawn: what came to a house with the years. The lowest bit stands for the first.</summary>
    public int Additions { get; init; }
    /// <summary>Nobody is at home.</summary>
    public bool IsDark { get; init; }

    internal string Apply(string svg)
    {
        svg = Gradients()
            .Replace(svg, found => (found.Groups[2].Value == "a" ? Main : Second) is { } color ? found.Groups[1].Value + Stops(color) : found.Value);
        if (!HasGround) svg = Grounds().Replace(svg, "");
        if (!HasChip) svg = Chips().Replace(svg, "");
        if (Sunk != 0) svg = svg.Replace("class=\"rise\"", string.Create(CultureInfo.InvariantCulture, $"transform=\"translate(0,{Sunk})\""));
        if (svg.Contains("class=\"add", StringComparison.Ordinal))
            svg = Groups().Replace(svg, found => (Additions >> (found.Groups[1].Value[0] - '1') & 1) == 1 ? found.Value : "");
        return IsDark ? svg.Replace(Lit, "fill=\"#2B2F6B\"") : svg;
    }

    /// <summary>How far down the middle of the shadow below it is, or the end of its water, as a part of the height; 1 without one.</summary>
    internal static float Foot(string svg)
    {
        float Number(Match found) => float.Parse(found.Groups[1].Value, CultureInfo.InvariantCulture);
        if (Grounds().Match(svg) is not { Success: true } ground || Height().Match(svg) is not { Success: true } height) return 1;
        if (Middle().Match(ground.Value) is { Success: true } middle) return Number(middle) / Number(height);
        return Water().Match(ground.Value) is { Success: true } water ? Number(water) / Number(height) : 1;
    }

    /// <summary>A gradient from the light tone through the pure colour into the dusk.</summary>
    private static string Stops(SKColor color) =>
        $"<stop stop-color=\"{Hex(color.Mix(SKColors.White, 0.4))}\"/><stop offset=\".45\" stop-color=\"{Hex(color)}\"/><stop offset=\"1\" stop-color=\"{Hex(color.Mix(s_shade, 0.5))}\"/>";

    private static string Hex(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";

    [GeneratedRegex("(<linearGradient id=\"([ab])\"[^>]*>).*?(?=</linearGradient>)", RegexOptions.Singleline)]
    private static partial Regex Gradients();
    [GeneratedRegex("viewBox=\"0 0 [0-9.]+ ([0-9.]+)\"")]
    private static partial Regex Height();
    [GeneratedRegex("<[^<>]*class=\"ground\"[^<>]*/>")]
    private static partial Regex Grounds();
    [GeneratedRegex("<[^<>]*class=\"chip\"[^<>]*/>")]
    private static partial Regex Chips();
    [GeneratedRegex("<g class=\"add(\\d)\">.*?</g>\\s*", RegexOptions.Singleline)]
    private static partial Regex Groups();
    [GeneratedRegex("cy=\"([\\d.]+)\"")]
    private static partial Regex Middle();
    [GeneratedRegex(" Q[\\d.]+ ([\\d.]+) [\\d. ]+Z\"")]
    private static partial Regex Water();
}

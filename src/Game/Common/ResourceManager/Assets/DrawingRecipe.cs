using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace ResourceManager;

/// <summary>A drawing in words: its file, and what is different from it. The files have names for what can be changed.</summary>
public sealed record DrawingRecipe(string File)
{
    private const string Lit = "#FFE9A8", Unlit = "#2B2F6B";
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

    /// <summary>The file's content, changed.</summary>
    public string Apply(string svg)
    {
        var drawing = Read(svg);
        foreach (var gradient in drawing.Descendants(drawing.Name.Namespace + "linearGradient"))
            if (gradient.Attribute("id")?.Value switch { "a" => Main, "b" => Second, _ => null } is { } color)
                gradient.ReplaceNodes(Stops(gradient.Name.Namespace, color));
        if (!HasGround) Parts(drawing, "ground").Remove();
        if (!HasChip) Parts(drawing, "chip").Remove();
        if (Sunk != 0)
            foreach (var part in Parts(drawing, "rise")) part.SetAttributeValue("transform", string.Create(CultureInfo.InvariantCulture, $"translate(0,{Sunk})"));
        drawing.Descendants().Where(part => part.Attribute("class")?.Value is ['a', 'd', 'd', var number] && (Additions >> (number - '1') & 1) == 0).Remove();
        if (IsDark)
            foreach (var window in drawing.Descendants().Where(part => part.Attribute("fill")?.Value == Lit)) window.SetAttributeValue("fill", Unlit);
        return drawing.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>
    /// How far down its ground is, as a part of the height: the middle of the shadow, or what the water names as "data-foot"; 1 without one.
    /// </summary>
    public static float Foot(string svg)
    {
        var drawing = Read(svg);
        var ground = Parts(drawing, "ground").FirstOrDefault();
        return ((float?)ground?.Attribute("cy") ?? (float?)ground?.Attribute("data-foot")) is { } foot && drawing.Attribute("viewBox") is { } box
            ? foot / float.Parse(box.Value.Split(' ')[3], CultureInfo.InvariantCulture)
            : 1;
    }

    private static XElement Read(string svg)
    {
        // Unlike `XElement.Parse`, it takes no document type: drawings also come from a server.
        using var reader = XmlReader.Create(new StringReader(svg));
        return XElement.Load(reader);
    }

    private static IEnumerable<XElement> Parts(XElement drawing, string kind) => drawing.Descendants().Where(part => part.Attribute("class")?.Value == kind);

    /// <summary>A gradient from the light tone through the pure colour into the dusk.</summary>
    private static XElement[] Stops(XNamespace svg, SKColor color) =>
    [
        new(svg + "stop", new XAttribute("stop-color", Hex(color.Mix(SKColors.White, 0.4)))),
        new(svg + "stop", new XAttribute("offset", ".45"), new XAttribute("stop-color", Hex(color))),
        new(svg + "stop", new XAttribute("offset", "1"), new XAttribute("stop-color", Hex(color.Mix(s_shade, 0.5)))),
    ];

    private static string Hex(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
}

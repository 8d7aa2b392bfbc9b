using Material.Icons;
using SkiaSharp;

namespace Engine;

public static partial class Kit
{
    private static readonly SKColor s_rest = Look.Dim.WithAlpha(90);

    /// <summary>A line that the player can write in; the hint is shown while it is empty.</summary>
    public static Node Field(out TextField field, out Text hint, TextAlign align = TextAlign.Center)
    {
        var node = Frame(Look.WellFill, 50, catchesTaps: true).Named("Field").High(Look.SecondButton);
        var placeholder = Text(out hint, Look.Label, align: align).Named("Hint").Fills(50, 0, 50);
        node.Holding(placeholder, Text(out var label, Look.Heading, align: align).Fills(50, 0, 50));
        field = node.Attach(new TextField { Label = label, Placeholder = placeholder });
        field.OnSelect.Add(_ => node.Marked(Look.Blue));
        field.OnDeselect.Add(_ => node.Marked(s_rest));
        return node.Marked(s_rest);
    }

    /// <summary>One of several words, from a list that opens when it is tapped.</summary>
    public static Node Dropdown(out Dropdown dropdown, params string[] options)
    {
        var node = Frame(Look.WellFill, 30, catchesTaps: true).Named("Dropdown").High(Look.SmallestTap);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(36, 0), Spacing = 24, AlignAcross = Align.Center });
        node.Holding(Text(out var label, Look.Value).Grow(), Icon(MaterialIconKind.ChevronDown, 60, Look.Dim));
        dropdown = node.Attach(new Dropdown(label, options));
        return node;
    }
}

namespace Utils;

/// <summary>One choice in the row of toggles that sorts or filters a list.</summary>
public sealed class SortToggle : Component
{
    private const float Height = Look.SmallestTap;

    public SortToggle(Node label, float beside = 40)
    {
        var active = Kit.Frame(Look.VioletFill, Height / 2, 12).Free().Fills();
        Kit.Frame(Look.CardFill, Height / 2, 12, catchesTaps: true).Named("SortToggle").High(Height).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(beside, 0), AlignAlong = Align.Center, AlignAcross = Align.Center });
        Node.Holding(active, label);
        Toggle = Node.Attach(new Toggle { WhenOn = active });
        Toggle.OnChanged.Add(isOn => Paint(label, isOn));
        Paint(label, false);
    }

    public Toggle Toggle { get; }

    private static void Paint(Node label, bool isOn)
    {
        foreach (var part in label.GetAllInChildren<Graphic>()) part.Color = isOn ? Look.Text : Look.Dim;
    }
}

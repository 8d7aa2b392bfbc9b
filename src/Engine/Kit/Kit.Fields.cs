namespace Engine;

public static partial class Kit
{
    /// A line that the player can write in; the hint is shown while it is empty.
    public static Node Field(out TextField field, out Text hint, TextAlign align = TextAlign.Center)
    {
        var node = Frame(Look.WellFill, 50, catchesTaps: true).Named("Field").High(Look.SecondButton);
        var placeholder = Text(out hint, Look.Label, align: align).Named("Hint").Fills(50, 0, 50);
        node.Holding(placeholder, Text(out var label, Look.Heading, align: align).Fills(50, 0, 50));
        field = node.Attach(new TextField { Label = label, Placeholder = placeholder });
        return node;
    }
}

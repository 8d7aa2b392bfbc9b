using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The name of a business, to be written or thrown with the dice.</summary>
internal static class NameRow
{
    private const int LongestName = 24;
    private const float Height = 204;

    public static Node Of(out TextField name, out Image pencil, out Button random)
    {
        var field = Kit.Field(out name, out _, TextAlign.Left).High(Height).Holding(
            Kit.Text(Look.Caption.At(44)).Says("business", "business/name").AtTop(56, 26, 50),
            Kit.Picture(out pencil, Kit.Sprite(MaterialIconKind.Pencil), 68, Look.Dim).At(1, 0.5f, -50));
        name.Label!.Node.Fills(50, 70, 140, 14);
        name.Limit = LongestName;
        return Kit.Row(24, field.Grow(), Kit.ButtonFrame(out random, Look.PlainFill, Height).Wide(Height).Named("Random name").Holding(
            Kit.Icon(MaterialIconKind.DiceMultiple, 100, Look.Text).At(0.5f, 0.5f)));
    }
}

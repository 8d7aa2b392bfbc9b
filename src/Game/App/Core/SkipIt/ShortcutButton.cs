using Material.Icons;

namespace App.Core.SkipIt;

/// A button that costs a ticket, or a video when there is none; it shows which.
public static class ShortcutButton
{
    public static Node Make(out Button button, ButtonStyle style, out Node ad, out Node ticket)
    {
        var node = Kit.Button(out button, style);
        node.Add(Kit.Icon(MaterialIconKind.PlayBoxOutline, 72, style.Text).Named("Video").As(out ad)).SetFirst();
        node.Add(Kit.Icon(MaterialIconKind.Ticket, 72, style.Text).Named("Ticket").As(out ticket)).SetFirst();
        return node;
    }
}

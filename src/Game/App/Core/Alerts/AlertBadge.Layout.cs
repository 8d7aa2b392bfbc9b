using Material.Icons;

namespace App.Core.Alerts;

public sealed partial class AlertBadge
{
    private const float Side = 62;

    private readonly Node? m_NewAlert, m_AvailableAlert;
    private readonly AvailableAlert? m_Counter;

    /// <summary>Marks that a badge never shows are not made.</summary>
    public AlertBadge(bool showsNew = true, bool showsAvailable = true)
    {
        Node.Square(Side);
        if (showsAvailable) m_AvailableAlert = Node.Add((m_Counter = new AvailableAlert()).Node.Fills().Hidden());
        if (showsNew) m_NewAlert = Node.Add(Kit.Frame(Look.GoldFill, Side / 2, 10).Named("New")
            .Holding(Kit.Icon(MaterialIconKind.StarFourPoints, 38, Look.DarkText).At(0.5f, 0.5f)).Fills().Hidden());
    }

    /// <summary>Inside a button that is lit already: in place of a red dot a sign that comes before its label while there is something to do.</summary>
    public AlertBadge(MaterialIconKind sign, float side)
    {
        Node.Named("Available").Square(side).Hidden().Add(Kit.Icon(sign, side, Look.Text).At(0.5f, 0.5f));
        m_AvailableAlert = Node;
    }
}

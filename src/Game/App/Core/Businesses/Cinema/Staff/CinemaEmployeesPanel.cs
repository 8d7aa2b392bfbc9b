/*
 * Draws a tile for one kind of employee with the head count and the hourly wages. The constructor
 * fixes the kind, icon and caption, while UpdateView writes the two figures and must be called
 * again when the staff changes.
 */
using System.Numerics;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Staff of one kind: how many, and what they cost an hour.</summary>
public sealed class CinemaEmployeesPanel : Component
{
    public const float Width = 407, Height = 334;
    private static readonly Fill s_fill = new(new SKColor(0x30, 0x3C, 0x88), new SKColor(0x26, 0x30, 0x70));

    private readonly Text m_Count, m_Salary;

    public CinemaEmployeesPanel(Type kind)
    {
        Kind = kind;
        var (icon, fill) = CinemaLook.Tile(kind);
        Kit.ButtonFrame(out var button, s_fill, Height, 52).Named(kind.Name).Holding(
            Kit.Tile(icon, fill, 132).At(0, 1, 28, -28),
            Kit.Text(out m_Count, Look.Figure.At(100), align: TextAlign.Right).AtTop(132, 28, 34),
            Kit.Text(Look.Label.In(Look.Text)).Says(Cinema.Texts, EmployeeCreator.Sample(kind).LocalizedKey).AtBottom(60, 80, 32),
            Kit.Text(out m_Salary, Look.Caption).AtBottom(50, 26, 32)).Attach(this);
        Button = button;
    }

    public Type Kind { get; }
    /// <summary>
    /// Handed out for the owner to attach a tap to; no handler is set here.
    /// </summary>
    public Button Button { get; }

    public void UpdateView(IReadOnlyList<IEmployee> people)
    {
        m_Count.Content = $"{people.Count}";
        m_Count.Color = people.Count > 0 ? Look.Text : Look.Dim;
        // Salaries are whole dollars, hence the factor 100: 120 and 80 add up to 200 and are
        // passed on as 20000. Nobody gives zero.
        m_Salary.Content = CinemaLook.Wages(people.Aggregate(BigInteger.Zero, (sum, one) => sum + one.Salary) * 100);
    }
}

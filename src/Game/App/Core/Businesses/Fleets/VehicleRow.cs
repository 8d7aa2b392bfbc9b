/*
 * Shows one vehicle of the park list in a row that is reused for different vehicles. The
 * constructor builds the empty layout, SetData fills in what belongs to the vehicle, and
 * ShowMileage writes the figures that change. FleetParkWindow calls ShowMileage again on the rows
 * in use at each of its updates, without binding them anew.
 */
using System.Numerics;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>
/// The type given to the base is the key under which FleetParkWindow registers the factory for
/// rows.
/// </summary>
public sealed class VehicleEntry(Vehicle vehicle) : PooledData(typeof(VehicleRow))
{
    public Vehicle Vehicle { get; } = vehicle;
}

/// <summary>One vehicle, what it earns, and how far it has driven.</summary>
public sealed class VehicleRow : PooledView
{
    private static readonly BigNumberFormatter s_number = new("\u00A0");

    private readonly Image m_Picture;
    private readonly Text m_Name, m_Type, m_Income, m_Mileage, m_Durability;
    private readonly Slider m_Progress;

    /// <summary>
    /// Whether there is a type line is settled once for the row, as a park window makes its rows
    /// for a single FleetLook.
    /// </summary>
    public VehicleRow(bool hasType)
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 16).Named("Vehicle").High(340).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(22, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            new Node("Stage").Sized(430, 296).As(out var stage),
            Kit.Column(12,
                Kit.Row(16,
                    Kit.Text(out m_Name, Look.Heading).Named("Name").Wide(0).Grow(),
                    Kit.Text(out m_Income, Look.Value.In(Look.Green)).Named("Income")),
                Kit.Text(out m_Type, Look.Label.At(44)),
                Kit.Bar(out m_Progress, Look.GoldFill, 26),
                Kit.Row(16,
                    Kit.Text(out m_Mileage, Look.Label.At(44)).Named("Mileage").Wide(0).Grow(),
                    Kit.Text(out m_Durability, Look.Label.At(44)))).Wide(0).Grow());
        m_Picture = stage.Attach(new Image());
        m_Name.ReadsMarks = false;
        m_Type.Node.SetActive(hasType);
    }

    /// <summary>
    /// Null until an entry is bound, so ShowMileage must not be called before SetData.
    /// </summary>
    private Vehicle? Vehicle => (Data as VehicleEntry)?.Vehicle;

    public override void SetData(PooledData data)
    {
        // Has to come first, because Vehicle is read from the bound data.
        base.SetData(data);
        var vehicle = Vehicle!;
        // A vehicle whose model is gone still gets a row, with a blue stage and no picture; its
        // name is its own.
        m_Picture.Sprite = new StageSprite(vehicle.Model?.Picture, vehicle.Model?.Light ?? Look.Blue, 0.82f);
        (m_Name.Content, m_Type.Content) = (vehicle.Name, LocalizeStub.Localize(vehicle.Type));
        ShowMileage();
    }

    public void ShowMileage()
    {
        var vehicle = Vehicle!;
        m_Income.Content = Money.Format(vehicle.Income);
        // 300 of 1200 km gives 0.25. Without a model the durability is 0, and the divisor 1 keeps
        // the result at 0 instead of NaN.
        m_Progress.Value = vehicle.Progress / Math.Max(1, vehicle.Durability);
        // The cast cuts off fractions, so 12.9 km reads as 12.
        m_Mileage.Content = Km((long)vehicle.Progress);
        m_Durability.Content = $"{TranslationManager.TranslateRaw("from", "general")} {Km(vehicle.Durability)}";
    }

    private static string Km(long distance) => TranslationManager.Format("fleet/km", FleetLook.Texts, s_number.Format(distance));
}

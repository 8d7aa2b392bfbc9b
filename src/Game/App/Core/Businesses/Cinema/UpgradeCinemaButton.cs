using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Button for more places: how many, and for how much.</summary>
public sealed class UpgradeCinemaButton : Component
{
    private readonly Text m_Count;
    private readonly PriceButton m_Price = new(ButtonStyle.Plain with { Text = Look.Gold, Height = 120 }, tellsMissing: false);

    public UpgradeCinemaButton()
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).High(344).Wide(0).Grow().Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(24, 24), Spacing = 6, FillsAcross = true, AlignAlong = Align.Center });
        Node.Holding(
            Kit.Column(0,
                Kit.Row(0, Align.Center, Kit.Icon(MaterialIconKind.Seat, 96, Look.Violet)),
                Kit.Text(out m_Count, Look.Value, align: TextAlign.Center)).As(out var places),
            m_Price.Node);
        m_Price.Goods = places.Attach(new AlphaGroup());
    }

    public Button Button => m_Price.Button;
    public CinemaUpgradeDto? Upgrade { get; private set; }

    public void Show(CinemaUpgradeDto upgrade)
    {
        (Upgrade, m_Price.Price) = (upgrade, upgrade.Price);
        Node.Named($"{upgrade.Count} places");
        m_Count.Content = TranslationManager.Format(
            "movie/place", Cinema.Texts, string.Format(TranslationManager.IsRtlLanguage ? "{0} +" : "+ {0}", upgrade.Count), upgrade.Count);
    }
}

using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>More places for people: how many, for how much, and how long they take to build.</summary>
public sealed class UpgradeCinemaButton : Component
{
    public const float Height = 344;

    private readonly Text m_Count, m_Time;
    private readonly PriceButton m_Price = new(ButtonStyle.Plain with { Text = Look.Gold, Height = 120 }, tellsMissing: false);

    public UpgradeCinemaButton()
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).High(Height).Wide(0).Grow().Attach(this);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(24, 24), Spacing = 6, FillsAcross = true, AlignAlong = Align.Center });
        Node.Holding(
            Kit.Column(0,
                Kit.Row(20, Align.Center,
                    Kit.Icon(MaterialIconKind.Seat, 96, Look.Violet),
                    Kit.Text(out m_Count, Look.Title)),
                Kit.Text(out m_Time, Look.Label, align: TextAlign.Center)).As(out var places),
            m_Price.Node);
        m_Price.Goods = places.Attach(new AlphaGroup());
    }

    public Button Button => m_Price.Button;
    public CinemaUpgradeDto? Upgrade { get; private set; }

    /// <summary>Without an upgrade there is no button.</summary>
    public void Show(CinemaUpgradeDto? upgrade)
    {
        Upgrade = upgrade;
        Node.SetActive(upgrade != null);
        if (upgrade == null) return;
        Node.Named($"{upgrade.Count} places");
        (m_Price.Price, m_Count.Content, m_Time.Content) = (upgrade.Price, $"+ {upgrade.Count}", TimeText.Brief(upgrade.Time));
    }
}

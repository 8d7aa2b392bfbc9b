/*
 * Offers one upgrade with its picture, the number of places it adds and a price button. The
 * constructor sets what stays fixed, and Show updates visibility and price. Card, Stage and
 * Picture are static because FleetWindow builds the tile of the running upgrade from them too.
 */
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>The card that sells further places: how many, and what they cost.</summary>
public sealed class FleetUpgradeCard : Component
{
    /// <summary>
    /// Half of what the margins and one gap leave, so two fit side by side; FleetWindow takes both
    /// sizes for its grid cells.
    /// </summary>
    public const float Width = (1440 - 2 * Look.Margin - Look.Gap) / 2, Height = 724;

    private readonly FleetUpgradeDto m_Upgrade;
    private readonly PriceButton m_Price = new(ButtonStyle.Plain with { Text = Look.Gold, Height = 124 }, tellsMissing: false);

    public FleetUpgradeCard(FleetUpgradeDto upgrade)
    {
        m_Upgrade = upgrade;
        Card(
            Stage(out var picture),
            Kit.Row(24,
                Kit.Space(4),
                Kit.Text(Look.Figure, $"+{upgrade.Count}"),
                Kit.Text(Look.Heading.In(Look.Dim), TranslationManager.Format("fleet/places", FleetLook.Texts, upgrade.Count)).Wide(0).Grow()),
            m_Price.Node).Named("More places").Attach(this);
        Button.Node.Named("Upgrade");
        picture.Sprite = Picture(upgrade);
    }

    public Button Button => m_Price.Button;

    public void Show(Fleet fleet)
    {
        // No second upgrade can be chosen here while one is running; the card returns on the next
        // Show after it ends.
        Node.SetActive(!fleet.IsUpgrading);
        m_Price.Price = m_Upgrade.Price;
    }

    /// <summary>Frame of the card; the running upgrade has the same.</summary>
    public static Node Card(params ReadOnlySpan<Node> content) => Kit.Card(Look.CardFill, new Edges(22), 16, content).High(Height);

    public static Node Stage(out Image picture)
    {
        var stage = new Node("Stage").Grow();
        picture = stage.Attach(new Image());
        return stage;
    }

    /// <summary>
    /// Accepts null for a running upgrade that was not found, and then draws the stage without a
    /// picture.
    /// </summary>
    public static Sprite Picture(FleetUpgradeDto? upgrade) => new StageSprite(upgrade?.Picture, Look.Blue, 0.8f);
}

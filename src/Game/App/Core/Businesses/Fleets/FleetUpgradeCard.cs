using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>More places: how many, and what they cost.</summary>
public sealed class FleetUpgradeCard : Component
{
    public const float Width = (1440 - 2 * Look.Margin - Look.Gap) / 2, Height = 724;

    public FleetUpgradeCard(FleetUpgradeDto upgrade)
    {
        var price = new PriceButton(ButtonStyle.Plain with { Text = Look.Gold, Height = 124 }, tellsMissing: false) { Price = upgrade.Price };
        Button = price.Button;
        Frame(out var picture,
            Kit.Row(24,
                Kit.Space(4),
                Kit.Text(Look.Figure, $"+{upgrade.Count}"),
                Kit.Text(Look.Heading.In(Look.Dim), TranslationManager.Format("fleet/places", FleetLook.Texts, upgrade.Count)).Wide(0).Grow()),
            price.Node).Named("More places").Attach(this);
        Button.Node.Named("Upgrade");
        picture.Sprite = Stage(upgrade);
    }

    public Button Button { get; }

    public static Node Frame(out Image picture, params ReadOnlySpan<Node> below)
    {
        var stage = new Node("Stage").Grow();
        picture = stage.Attach(new Image());
        return Kit.Card(Look.CardFill, new Edges(22), 16, [stage, .. below]).High(Height);
    }

    public static Sprite Stage(FleetUpgradeDto? upgrade) => new StageSprite(upgrade?.Picture, Look.Blue, 0.8f);
}

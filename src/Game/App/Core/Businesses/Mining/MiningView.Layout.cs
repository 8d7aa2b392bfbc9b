using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class MiningView
{
    private const float SceneHeight = 1186, Ground = 544, StockSize = 76, LongStockSize = 50;
    private const int LongStock = 9;

    private static readonly Fill s_stockFill = new(new(0x5B, 0x46, 0xB4), new(0x42, 0x2C, 0x8A));

    private readonly Panel m_Scene;
    private readonly Text m_Diamonds, m_Gold;
    private readonly MiningLevelPanel m_Level = new();
    private readonly MiningUpgradePanel m_Upgrade = new();

    public MiningView() : base("MiningView", Mining.FeatureName, Look.Orange)
    {
        var scene = Kit.Scene(null, Look.Orange, SceneHeight);
        m_Scene = scene.Get<Panel>()!;
        Content.Holding(
            scene.Holding(
                Stock("Diamonds", 354, out m_Diamonds, "mining/diamonds", "mining/carat", "mining/carat_short"),
                Stock("Gold", 1012, out m_Gold, "mining/gold", "mining/gram", "mining/gram_short"),
                Kit.Button(out var resources,
                    new ButtonStyle(s_stockFill, Look.Text, 130),
                    icon: MaterialIconKind.Pickaxe)
                    .Named("Resources")
                    .Says(Mining.Texts, "mining/buy")
                    .AtBottom(130, 30, 36)),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Card(Look.CardFill, new Edges(49, 36, 49, 49), 36, m_Level.Node, m_Upgrade.Node).Named("Customers"));
        UpgradeTimer = m_Upgrade.Timer;
        MarkWhenAvailable(m_Upgrade.Upgrade.Node);
        m_Upgrade.Upgrade.OnClick.ReplaceAll(Raise<StartMiningUpgradeSignal, Mining>);
        resources.OnClick.ReplaceAll(Raise<OpenMiningResourcesWindowSignal, Mining>);
        UpgradeTimer.Init(Raise<SkipMiningUpgradeSignal, Mining>);
    }

    /// <summary>The amount, and below it "Diamonds, carat (ct)".</summary>
    private static Node Stock(string name, float x, out Text amount, params string[] description) => Kit.Column(0,
        Kit.Text(out amount, Look.Title.At(StockSize)),
        Kit.Paragraph(Look.Caption.In(Look.Text),
            string.Format("{0}, {1}\u00A0({2})", [.. description.Select(key => TranslationManager.TranslateRaw(key, Mining.Texts))]), TextAlign.Left))
        .Named(name).Sized(224, 150).At(0, 1, x, -690);
}

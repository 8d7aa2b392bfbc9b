using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class MiningView
{
    private const float SceneHeight = 1186, Ground = 544;

    private readonly Panel m_Scene;
    private readonly Text m_Diamonds, m_Gold, m_CustomerCount, m_Customer, m_Profit;
    private readonly StepBar m_Steps;
    private readonly Need m_DiamondsNeed, m_GoldNeed;
    private readonly Button m_Upgrade;
    private readonly Node m_Next, m_Start, m_Full;

    public MiningView() : base("MiningView", Mining.FeatureName, Look.Orange)
    {
        var scene = Kit.Scene(null, Look.Orange, SceneHeight);
        m_Scene = scene.Get<Panel>()!;
        Content.Holding(
            scene.Holding(
                Kit.Column(0,
                    Kit.Text(out m_Diamonds, Look.Title.At(76)),
                    Kit.Text(Look.Caption.In(Look.Text)).Says(Mining.Texts, "mining/diamonds"))
                    .Named("Diamonds")
                    .Sized(224, 150)
                    .At(0, 1, 354, -734),
                Kit.Column(0,
                    Kit.Text(out m_Gold, Look.Title.At(76)),
                    Kit.Text(Look.Caption.In(Look.Text)).Says(Mining.Texts, "mining/gold"))
                    .Named("Gold")
                    .Sized(224, 150)
                    .At(0, 1, 1012, -734),
                Kit.Button(out var resources,
                    new ButtonStyle(new Fill(new(0x5B, 0x46, 0xB4), new(0x42, 0x2C, 0x8A)), Look.Text, 130),
                    icon: MaterialIconKind.Plus)
                    .Named("Resources")
                    .Says(Mining.Texts, "mining/buy")
                    .AtBottom(130, 30, 36)),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Card(Look.CardFill, new Edges(49, 36, 49, 49), 36,
                Kit.Row(16,
                    Kit.Text(Look.Value.In(Look.Dim)).Says(Mining.Texts, "mining/customers").Grow(),
                    Kit.Text(out m_CustomerCount, Look.Title)),
                Kit.Steps(out m_Steps, Look.GoldFill),
                Kit.Row(40,
                    Kit.Stage(AssetCatalog.Picture("contract"), Look.Orange, 264),
                    Kit.Column(0,
                        Kit.Text(Look.Label).Says(Mining.Texts, "mining/customer"),
                        Kit.Text(out m_Customer, Look.Title.At(80)),
                        Kit.Text(out m_Profit, Look.Heading.In(Look.Green))).Wide(0).Grow().As(out m_Next),
                    Kit.Paragraph(out _, Look.Heading.In(Look.Gold), align: TextAlign.Left).Says(Mining.Texts, "mining/full").Wide(0).Grow().As(out m_Full)),
                Kit.Column(28,
                    Kit.Row(22, (m_DiamondsNeed = new Need("icon_mine_diamonds")).Node, (m_GoldNeed = new Need("icon_mine_gold")).Node),
                    Kit.Button(out m_Upgrade, ButtonStyle.Buy with { Height = 228 }, icon: MaterialIconKind.ArrowUpBold)
                        .Named("Upgrade")
                        .Says("business", "business/upgrade")).As(out m_Start),
                (UpgradeTimer = new UpgradeTimerView()).Node).Named("Customers"));
        MarkWhenAvailable(m_Upgrade.Node);
        m_Upgrade.OnClick.Set(() => EventManagerWithContextClean.Trigger<StartMiningUpgradeSignal, Mining>(Mine));
        resources.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenMiningResourcesWindowSignal, Mining>(Mine));
        UpgradeTimer.Init(() => EventManagerWithContextClean.Trigger<SkipMiningUpgradeSignal, Mining>(Mine));
    }

    /// <summary>So much must lie in stock.</summary>
    private sealed class Need : Component
    {
        private readonly Text m_Amount;
        private readonly Node m_Check, m_Missing;

        public Need(string picture)
        {
            var node = Kit.Frame(Look.WellFill, 56).Named("Need").High(196).Wide(0).Grow();
            node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(36, 0), Spacing = 30, AlignAcross = Align.Center });
            node.Holding(
                Kit.Picture(out _, AssetCatalog.Picture(picture), 140),
                Kit.Text(out m_Amount, Look.Heading).Grow(),
                Kit.Check(80).As(out m_Check),
                Kit.Icon(MaterialIconKind.CloseCircle, 80, Look.Red).As(out m_Missing)).Attach(this);
        }

        public void Show(string amount, bool isThere)
        {
            m_Amount.Content = amount;
            m_Amount.Color = isThere ? Look.Text : Look.Red;
            m_Check.SetActive(isThere);
            m_Missing.SetActive(!isThere);
            Node.Marked(isThere ? Look.DeepGreen.WithAlpha(150) : Look.Red.WithAlpha(150));
        }
    }
}

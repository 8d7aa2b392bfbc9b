using App.Core.Alerts;
using App.Core.Businesses;
using App.Core.SkipIt;
using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

public sealed partial class ClickerView
{
    private const float RingsFromTop = 1066, Coin = 700;
    private static readonly float AboveMiddle = Canvas.Units.Y / 2 - RingsFromTop;

    private readonly Text m_CurrentLevel, m_NextLevel, m_CurrentLevelPay, m_NextLevelPay, m_LastLevelPay, m_UpgradePrice, m_ProgressPrice, m_CurrentPay;
    private readonly Node m_LevelInfo, m_LastLevel, m_UpgradePanel, m_ProgressPanel, m_Hand;
    private readonly Node m_NoAdsButtonParent, m_QuestsButtonParent, m_RaidButtonParent;
    private readonly Slider m_Progress;
    private readonly Panel m_ProgressBar;
    private readonly Button m_Upgrade;
    private readonly TapGraph m_Graph;
    private readonly AlertBadge m_AlertBadge;
    private readonly ClickerAnimation m_Animation;
    private readonly ClickerRewardButtonsView m_RewardButtons;
    private readonly TapEffects m_Taps;
    private readonly SkipItUsePanel m_SkipItPanel;
    /// <summary>The same parts in two lights, one upon the other: the warm ones are seen while a boost runs.</summary>
    private readonly List<Image> m_Cool = [], m_Warm = [];

    public ClickerView()
    {
        Kit.Screen(Node);
        Node.Get<Panel>()!.Picture = new ClickerSkySprite(AboveMiddle);
        Node.Holding(
            BoostSky(),
            // Circles in the sky: behind the town, and behind what stands over the houses.
            Circles(out var circles),
            new Street().Node.AtBottom(830, 880),
            Button(circles, out m_Animation, out m_Hand),

            new TopBar().Node,

            Kit.Frame(Look.CardFill, Look.CardRadius, 24, catchesTaps: true).Named("Level").AtTop(300, TopBar.Below, Look.Margin).As(out m_LevelInfo).Holding(
                Kit.Row(26,
                    Kit.Column(4,
                        Kit.Text(out m_CurrentLevel, Look.Label),
                        Kit.Row(14, Kit.Text(out m_CurrentLevelPay, Look.Value), PerTap(Look.Text))).Wide(0).Grow(),
                    Kit.Icon(MaterialIconKind.ArrowRight, 56, Look.Dim),
                    Kit.Column(4,
                        Kit.Text(out m_NextLevel, Look.Label, align: TextAlign.Right),
                        Kit.Row(14, Align.End, Kit.Text(out m_NextLevelPay, Look.Value.In(Look.Green)), PerTap(Look.Green))).Wide(0).Grow())
                .Named("Levels").AtTop(136, 24, 52),
                Kit.Bar(out m_Progress, Look.ProgressFill, 72).Named("Progress").As(out m_ProgressPanel).AtBottom(72, 44, 43)
                    .Holding(Kit.Text(out m_ProgressPrice, Look.Label.In(Look.Text), align: TextAlign.Center).Fills()),
                // The button hangs from the card, over the rings.
                Kit.Button(out m_Upgrade, out m_UpgradePrice, ButtonStyle.Buy with { Height = 132 }, icon: MaterialIconKind.ArrowUpBold)
                    .Named("Upgrade")
                    .Hidden()
                    .As(out m_UpgradePanel)
                    .Sized(760, 132)
                    .At(0.5f, 0, up: -112)),

            Kit.Card(
                Kit.Text(Look.Label, align: TextAlign.Center).Says("general", "last_level"),
                Kit.Text(out m_LastLevelPay, Look.Heading.In(Look.Green), align: TextAlign.Center))
            .Named("Last level").AtTop(300, TopBar.Below, Look.Margin).Hidden().As(out m_LastLevel),

            Kit.Column(0,
                Kit.Frame(Look.CardFill, Look.CardRadius, 24).Named("Speed").Grow().As(out var speed).Holding(
                    Kit.Row(20,
                        Kit.Text(Look.Label).Says("general", "now_per_click").Wide(0).Grow(),
                        Kit.Text(out m_CurrentPay, Look.Title, align: TextAlign.Right)).High(100),
                    (m_Graph = new TapGraph(Kit.Paragraph(Look.Heading.In(Look.Dim)).Says("general", "tap_speed").At(0.5f, 0.625f).Wide(1100))).Node.High(0).Grow()),
                (m_RewardButtons = new ClickerRewardButtonsView()).Node)
                .Named("Cards")
                .AtBottom(670, MainCanvasBottomPanelView.Height + ClickerRewardButtonsView.Gap, Look.Margin),

            // Other features put their buttons here. That of the first steps goes one day, and leaves no gap.
            Kit.Row(Look.Gap).Named("Raid").At(0, 1, Look.Margin, -604).As(out m_RaidButtonParent),
            Kit.Row(Look.Gap).Named("Quests").At(0, 1, Look.Margin, -836).As(out m_QuestsButtonParent),
            Kit.Row(Look.Gap, Align.End).Named("No ads").At(1, 1, -Look.Margin, -1700).As(out m_NoAdsButtonParent),

            (m_Taps = new TapEffects()).Node,
            (m_AlertBadge = new AlertBadge()).Node.Named("Level badge").At(0.5f, 1, 370, -TopBar.Below - 274),
            (m_SkipItPanel = new SkipItUsePanel()).Node);
        speed.Attach(new Line(Axis.Vertical) { Padding = new Edges(52, 16, 52, 20), FillsAcross = true });
        m_ProgressBar = m_Progress.FillArea!.Get<Panel>()!;
        m_Upgrade.OnClick.ReplaceAll(OnUpgradeClick);
        m_Graph.Fill(0);
    }

    private static Node PerTap(SKColor color) => Kit.Text(Look.Value.In(color)).Says("general", "per_click");

    private Node BoostSky()
    {
        var sky = new Node("Boost").Sized(Canvas.Units.X, 2010).At(0.5f, 0.5f, up: Canvas.Units.Y / 2 - 1005);
        m_Warm.Add(sky.Attach(new Image { Sprite = new BoostSkySprite(RingsFromTop), Alpha = 0 }));
        return sky;
    }

    private Node CoolAndWarm(Func<ClickerLight, Sprite> sprite, float side)
    {
        var node = new Node().Square(side).At(0.5f, 0.5f).Holding(
            Kit.Picture(out var cool, sprite(ClickerLight.Cool), side).Named("Cool"),
            Kit.Picture(out var warm, sprite(ClickerLight.Warm), side, SKColors.White.WithAlpha(0)).Named("Warm"));
        m_Cool.Add(cool);
        m_Warm.Add(warm);
        return node;
    }

    private static Node AroundTheButton(string name) => new Node(name).Square(1100).At(0.5f, 0.5f, up: AboveMiddle);

    /// <summary>The circles around the large button.</summary>
    private Node Circles(out CircleSettings[] circles)
    {
        var area = AroundTheButton("Circles");
        circles = [.. Enumerable.Range(0, 3).Select(Circle)];
        return area;

        CircleSettings Circle(int index)
        {
            var radius = 402 + 45 * index;
            var circle =
                area.Add(CoolAndWarm(light => new ArcsSprite(radius, 13, 30 * index, 5 + index, light), 2 * radius + 13).Named($"Circle {index + 1}"));
            var turn = index % 2 == 0 ? 1 : -1;
            return new CircleSettings(circle) { BaseSpeed = 0.02f * turn, MaxSpeed = (0.6f - 0.12f * index) * turn, Increment = 0.04f * turn, Decrease = 0.4f };
        }
    }

    /// <summary>The large button.</summary>
    private Node Button(IReadOnlyList<CircleSettings> circles, out ClickerAnimation animation, out Node hand)
    {
        var area = AroundTheButton("Clicker");
        area.Add(CoolAndWarm(light => new ClickerEdgeSprite(light), Coin).Named("Edge").At(0.5f, 0.5f, up: -40));
        var button = area.Add(CoolAndWarm(light => new ClickerButtonSprite(light), Coin).Named("Button"));
        hand = area.Add(Kit.Picture(AssetCatalog.Picture("hand"), 460).Named("Hand").At(0.5f, 0.5f, 190, -260));

        var surface = area.Add(new Node("Tap").Fills());
        surface.Attach(new Image { Color = SKColors.Transparent, CatchesTaps = true });
        surface.Attach(new ClickArea());
        animation = surface.Attach(new ClickerAnimation(circles, button));
        return area;
    }
}

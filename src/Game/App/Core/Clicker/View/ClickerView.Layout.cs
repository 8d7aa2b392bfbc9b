using App.Core.Alerts;
using App.Core.SkipIt;
using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

public sealed partial class ClickerView
{
    private const float RingsFromTop = 1350;

    private readonly Text m_CurrentLevel, m_NextLevel, m_CurrentLevelPay, m_NextLevelPay, m_LastLevelPay, m_UpgradePrice, m_ProgressPrice, m_CurrentPay;
    private readonly Node m_LevelInfo, m_LastLevel, m_UpgradePanel, m_ProgressPanel, m_Hand;
    private readonly Node m_NoAdsButtonParent, m_QuestsButtonParent, m_RaidButtonParent;
    private readonly Slider m_Progress;
    private readonly Button m_Upgrade;
    private readonly TapGraph m_Graph;
    private readonly AlertBadge m_AlertBadge;
    private readonly ClickerAnimation m_Animation;
    private readonly ClickerRewardButtonsView m_RewardButtons;
    private readonly SkipItUsePanel m_UsePanel;

    public ClickerView()
    {
        Kit.Screen(Node);
        Node.Holding(
            Button(out m_Animation, out m_Hand),

            new TopBar().Node,

            Kit.Card(Look.CardFill, new Edges(59, 44), 28,
                Kit.Row(0,
                    Kit.Column(4, Kit.Text(out m_CurrentLevel, Look.Label), Kit.Text(out m_CurrentLevelPay, Look.Value)).Grow(),
                    Kit.Icon(MaterialIconKind.ChevronRight, 80, new SKColor(0x3A, 0x47, 0x8C)),
                    Kit.Column(4, Kit.Text(out m_NextLevel, Look.Label, align: TextAlign.Right), Kit.Text(out m_NextLevelPay, Look.Value.In(Look.Green), align: TextAlign.Right)).Grow())
                .Named("Levels"),
                Kit.Bar(out m_Progress, Look.ProgressFill).Named("Progress").As(out m_ProgressPanel)
                    .Holding(Kit.Text(out m_ProgressPrice, Look.Caption.In(Look.Text), align: TextAlign.Center).Fills()),
                Kit.Button(out m_Upgrade, out m_UpgradePrice, ButtonStyle.Buy with { Height = 140 }, icon: MaterialIconKind.ArrowUpBold).Named("Upgrade").Hidden().As(out m_UpgradePanel))
            .Named("Level").AtTop(333, TopBar.Below, Look.Margin).FitsHeight().As(out m_LevelInfo),

            Kit.Card(
                Kit.Text(Look.Label, align: TextAlign.Center).Says("general", "limit_reached"),
                Kit.Text(out m_LastLevelPay, Look.Heading.In(Look.Green), align: TextAlign.Center))
            .Named("Last level").AtTop(250, TopBar.Below, Look.Margin).Hidden().As(out m_LastLevel),

            Kit.Frame(Look.CardFill, Look.CardRadius, 24).Named("Speed").AtTop(280, 1960, Look.Margin).Holding(
                (m_Graph = new TapGraph()).Node.Fills(20, 110, 20, 20),
                Kit.Text(out m_CurrentPay, Look.Value, align: TextAlign.Right).AtTop(80, 20, 55)),

            (m_RewardButtons = new ClickerRewardButtonsView()).Node.AtTop(255, 2280, Look.Margin),

            // Other features put their buttons here.
            Kit.Row(Look.Gap).Named("Raid").At(0, 1, Look.Margin, -840).As(out m_RaidButtonParent),
            Kit.Row(Look.Gap).Named("Quests").At(1, 1, -Look.Margin, -840).As(out m_QuestsButtonParent),
            Kit.Row(Look.Gap).Named("No ads").At(1, 1, -Look.Margin, -1700).As(out m_NoAdsButtonParent),

            (m_AlertBadge = new AlertBadge()).Node.At(1, 1, -Look.Margin, -270),
            (m_UsePanel = new SkipItUsePanel()).Node);
    }

    /// The large button with its glow and its circles.
    private static Node Button(out ClickerAnimation animation, out Node hand)
    {
        CircleSettings Circle(Node parent, int index)
        {
            var radius = 390 + 72 * index;
            var circle = parent.Add(Kit.Picture(out _, new ArcsSprite(radius, 12, 30 * index), 2 * radius + 12).Named($"Circle {index + 1}").At(0.5f, 0.5f));
            var turn = index % 2 == 0 ? 1 : -1;
            return new CircleSettings(circle) { BaseSpeed = 0.02f * turn, MaxSpeed = (0.6f - 0.12f * index) * turn, Increment = 0.04f, Decrease = 0.4f };
        }

        var area = new Node("Clicker").AtTop(1100, RingsFromTop - 550, 170);
        area.Add(Kit.Picture(out _, new GlowSprite(Look.Violet.WithAlpha(90)), 1700).Named("Glow").At(0.5f, 0.5f));
        var circles = Enumerable.Range(0, 3).Select(index => Circle(area, index)).ToArray();
        var button = area.Add(Kit.Picture(out var picture, new ClickerButtonSprite(), 640).Named("Button").At(0.5f, 0.5f));
        // From the inside out: what shrinks later stays larger while the player taps, and the button must not grow into its circles.
        circles = [new CircleSettings(button) { BaseSpeed = 0, MaxSpeed = 0 }, .. circles];
        hand = area.Add(Kit.Icon(MaterialIconKind.CursorPointer, 240, Look.Gold).Named("Hand").At(0.5f, 0.5f, 150, -290));

        var surface = area.Add(new Node("Tap").Fills());
        surface.Attach(new Image { Color = SKColors.Transparent, CatchesTaps = true });
        surface.Attach(new ClickArea());
        animation = surface.Attach(new ClickerAnimation(circles));
        return area;
    }
}

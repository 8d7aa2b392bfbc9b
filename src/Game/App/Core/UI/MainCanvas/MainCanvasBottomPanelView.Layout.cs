using App.Core.Alerts;
using App.Core.Businesses;
using App.Core.Clicker.Signal;
using App.Core.Investments.Signal;
using App.Core.Items.Signal;
using App.Core.Profile;
using Material.Icons;
using SkiaSharp;

namespace App.Core.UI;

public sealed partial class MainCanvasBottomPanelView
{
    /// <summary>A screen's own content ends above it.</summary>
    public const float Height = 280;
    private const float CornerRadius = 80;

    private readonly Tab[] m_Tabs;
    private readonly Node m_UnlockedPanel, m_LockedPanel;

    public MainCanvasBottomPanelView()
    {
        Node.Named("MainCanvasBottomPanel").AtBottom(Height);
        // The lower corners lie below the edge of the screen.
        Node.Add(Kit.Frame(new Fill(new SKColor(0x1B, 0x24, 0x50), new SKColor(0x12, 0x1A, 0x40)), CornerRadius, 24, catchesTaps: true)
            .Fills(0, 0, 0, -CornerRadius));

        m_Tabs =
        [
            MakeTab<OpenBusinessesScreenSignal, CloseBusinessesScreenSignal>("Businesses", MaterialIconKind.BriefcaseVariant, "tab/businesses"),
            MakeTab<OpenInvestmentsScreenSignal, CloseInvestmentsScreenSignal>("Investments", MaterialIconKind.Finance, "tab/investments"),
            MakeTab<OpenClickerScreenSignal, CloseClickerScreenSignal>(FirstTab, MaterialIconKind.CursorPointer, "tab/income"),
            MakeTab<OpenItemsScreenSignal, CloseItemsScreenSignal>("Items", MaterialIconKind.DiamondStone, "tab/items"),
            MakeTab<OpenProfileSignal, CloseProfileSignal>("Profile", MaterialIconKind.AccountTie, "tab/profile"),
        ];

        var group = Node.Attach(new ToggleGroup());
        foreach (var tab in m_Tabs) tab.Toggle.Group = group;
        m_UnlockedPanel = Node.Add(Kit.Row(0, [.. m_Tabs.Select(tab => tab.Toggle.Node)]).Named("Unlocked").Fills());
        m_LockedPanel = Node.Add(new Node("Locked").Fills().Holding(
            Kit.Icon(MaterialIconKind.Lock, 100, Look.Dim).At(0.5f, 0.5f)).Hidden());
    }

    private static Tab MakeTab<TOpen, TClose>(string name, MaterialIconKind icon, string textKey) where TOpen : class where TClose : class
    {
        var node = new Node(name + "Toggle").Grow().High(Height);
        var back = Kit.Frame(Look.VioletFill, 56).Named("Active").Sized(176, 112).At(0.5f, 1, up: -28);
        var picture = Kit.Icon(icon, 78, Look.Dim).At(0.5f, 1, up: -45);
        var label = Kit.Text(Look.Caption, align: TextAlign.Center).Says("main_canvas", textKey).AtBottom(60, 66, 6);
        var badge = new AlertBadge();
        node.Holding(back, picture, label, badge.Node.At(0.5f, 1, right: 84, up: -14));

        node.Attach(new Image { Alpha = 0, CatchesTaps = true });
        var toggle = node.Attach(new Toggle { WhenOn = back, IsOn = name == FirstTab });
        return new Tab(name, toggle, badge, Tell, isOn =>
        {
            picture.Get<Image>()!.Color = isOn ? Look.Text : Look.Dim;
            label.Get<Text>()!.Color = isOn ? Look.Text : Look.Dim;
        });

        static void Tell(bool isOpen)
        {
            if (isOpen) EventManagerWithContextClean.Trigger<TOpen>();
            else EventManagerWithContextClean.Trigger<TClose>();
        }
    }
}

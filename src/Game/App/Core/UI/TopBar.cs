using App.Core.Currency;
using App.Core.Income;
using App.Core.Shop;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.UI;

/// <summary>The head of every main screen: money, tickets, the shop.</summary>
public sealed class TopBar : Component
{
    /// <summary>The height of the bar: a screen's own content begins below it.</summary>
    public const float Below = 256;
    private const float Height = 146, FromTop = 75;

    public TopBar()
    {
        Node.Named("Top").AtTop(Height, FromTop, Look.Margin);
        Node.Attach(new Line(Axis.Horizontal) { Spacing = Look.Gap, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Pill(
                Kit.Tile(MaterialIconKind.Dollar, Look.GreenFill, 110),
                Kit.Text(out var balance, Look.Heading).Grow()).Named("Money").Wide(0).Grow().As(out var purse),
            SkipItCurrencyView.Pill().As(out var tickets),
            new ShopButton(Height).Node);
        Node.Attach(new MissedIncomeView(Node.Attach(new SoftCurrencyView(balance)), purse));
        tickets.Attach(new Button()).OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<ShopButtonClickSignal>);
    }
}

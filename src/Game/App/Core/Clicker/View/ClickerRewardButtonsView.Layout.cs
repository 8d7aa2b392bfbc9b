using Material.Icons;

namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButtonsView
{
    private readonly ClickerRewardButton m_Income, m_AutoClick, m_InstantIncome;
    private readonly ClickerRewardTimerPanel m_IncomeTimer, m_AutoClickTimer;

    public ClickerRewardButtonsView()
    {
        m_Income = new("income", "boost", MaterialIconKind.RocketLaunch, new Fill(Look.Orange, Look.Pink, 45));
        m_AutoClick = new("autoclicker", "auto_clicker_name", MaterialIconKind.CursorDefaultClick, new Fill(Look.Violet, Look.Sky, 45));
        m_InstantIncome = new("instant_income", "instant_income", MaterialIconKind.CashFast, new Fill(Look.Green, Look.Teal, 45));
        m_IncomeTimer = new("income", MaterialIconKind.RocketLaunch, new Fill(Look.Orange, Look.Pink, 45));
        m_AutoClickTimer = new("autoclicker", MaterialIconKind.CursorDefaultClick, new Fill(Look.Violet, Look.Sky, 45));

        Node.Attach(new Line(Axis.Horizontal) { Spacing = 27, FillsAcross = true });
        Node.Holding(m_IncomeTimer.Node, m_AutoClickTimer.Node, m_Income.Node, m_AutoClick.Node, m_InstantIncome.Node);
        foreach (var child in Node.Children) child.Grow();
    }
}

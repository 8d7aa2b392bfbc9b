
namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButtonsView
{
    private readonly ClickerRewardButton m_Income, m_AutoClick, m_InstantIncome;
    private readonly ClickerRewardTimerPanel m_IncomeTimer, m_AutoClickTimer;

    public ClickerRewardButtonsView()
    {
        m_Income = new("income", "rocket", Look.Violet);
        m_AutoClick = new("autoclicker", "hand", Look.Sky);
        m_InstantIncome = new("instant_income", "cash", Look.Green);
        m_IncomeTimer = new("income", "boost", "rocket");
        m_AutoClickTimer = new("autoclicker", "auto_clicker_name", "hand");

        Node.Attach(new Line(Axis.Horizontal) { Spacing = 27, FillsAcross = true });
        Node.Holding(m_IncomeTimer.Node, m_AutoClickTimer.Node, m_Income.Node, m_AutoClick.Node, m_InstantIncome.Node);
        foreach (var child in Node.Children) child.Grow();
    }
}

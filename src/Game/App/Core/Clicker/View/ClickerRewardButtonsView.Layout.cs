namespace App.Core.Clicker.View;

public sealed partial class ClickerRewardButtonsView
{
    private readonly ClickerRewardButton m_Income, m_AutoClick, m_InstantIncome;
    private readonly ClickerRewardTimerPanel m_IncomeTimer, m_AutoClickTimer;
    private readonly Node m_Running;

    public ClickerRewardButtonsView()
    {
        m_Income = new("income", "rocket", Look.Violet);
        m_AutoClick = new("autoclicker", "hand", Look.Sky);
        m_InstantIncome = new("instant_income", "cash", Look.Green);
        m_IncomeTimer = new("income", "boost", "rocket");
        m_AutoClickTimer = new("autoclicker", "auto_clicker_name", "hand");

        Node.Attach(new Line(Axis.Vertical) { Spacing = ClickerRewardButton.Height - 2 * ClickerRewardButton.Low, FillsAcross = true });
        Node.Holding(
            Kit.Row(27, m_IncomeTimer.Node.Wide(0).Grow(), m_AutoClickTimer.Node.Wide(0).Grow()).As(out m_Running),
            m_Income.Node,
            m_AutoClick.Node,
            m_InstantIncome.Node);
    }
}

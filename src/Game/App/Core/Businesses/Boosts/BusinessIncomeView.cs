using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Businesses;

/// The income of a business in its window, with the button that boosts it and the time that the boost is left.
public sealed class BusinessIncomeView : Component
{
    private readonly Text m_IncomeText, m_BoostAvailableDescription, m_BoostInProgressDescription, m_BoostTimerText;
    private readonly Button m_BoostButton;
    private readonly Node m_BoostArrow, m_BoostTimerPanel, m_AdIcon, m_SkipItIcon;
    private IEventManager m_EventManager = null!;

    public BusinessIncomeView()
    {
        Node.Attach(new Line(Axis.Vertical) { Spacing = 24, FillsAcross = true });
        Node.Holding(
            Kit.Well(Kit.Text(Look.Label).Says("general", "income_per_hour").Grow(), Kit.Icon(MaterialIconKind.TrendingUp, 64, Look.Green).As(out m_BoostArrow), Kit.Text(out m_IncomeText, Look.Value)),
            ShortcutButton.Make(out m_BoostButton, ButtonStyle.Plain, out m_AdIcon, out m_SkipItIcon).Named("Boost"),
            Kit.Well(Kit.Text(out m_BoostInProgressDescription, Look.Label.In(Look.Green)).Grow(), Kit.Text(out m_BoostTimerText, Look.Value.In(Look.Gold))).Named("Boosted").As(out m_BoostTimerPanel));
        m_BoostAvailableDescription = m_BoostButton.Node.GetInChildren<Text>()!;
    }

    public IBusiness? Business { get; private set; }

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        m_BoostButton.OnClick.Set(() => m_EventManager.TriggerEvent<BusinessBoostClickSignal, IBusiness>(Business!));
    }

    public void SetBusiness(IBusiness business) => Business = business;
    public void SetIncome(string text) => m_IncomeText.Content = text;
    public void SetBoostInfo(string available, string inProgress) => (m_BoostAvailableDescription.Content, m_BoostInProgressDescription.Content) = (available, inProgress);
    public void UpdateBoostTimer(long time) => m_BoostTimerText.Content = View.ClockText.Of(time);

    public void UpdateSkipIts(bool hasSkipIt)
    {
        m_AdIcon.SetActive(!hasSkipIt);
        m_SkipItIcon.SetActive(hasSkipIt);
    }

    public void UpdateBoostStatus(bool isBoostEnabled, bool isAdVideoReady)
    {
        m_BoostButton.Node.SetActive(isAdVideoReady && !isBoostEnabled);
        m_BoostTimerPanel.SetActive(isBoostEnabled);
        m_BoostArrow.SetActive(isBoostEnabled);
        m_IncomeText.Color = isBoostEnabled ? Look.Green : Look.Text;
    }
}

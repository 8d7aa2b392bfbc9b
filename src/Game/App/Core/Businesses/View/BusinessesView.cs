using System.Numerics;
using App.Core.Currency;
using App.Core.Raid;
using App.Core.UI;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The businesses tab: what all businesses earn together, a panel for each of them, and the way to the next.</summary>
public sealed partial class BusinessesView : Component
{
    private const double SecondsToRoll = 0.4;

    private RunningFigure m_IncomeFigure = null!;
    private BusinessTotalBoost? m_Boost;
    private bool m_IsIncomeLocked;

    public void Init(IncomeBoostDto boost)
    {
        m_IncomeFigure = new RunningFigure(this, income => m_Income.ShowSum(income, FigureSize));
        m_Create.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<StartCreateBusinessSignal>);
        m_BoostButton.Init(EventManagerWithContextClean.Trigger<BusinessTotalBoostClickSignal>);
        m_BoostButton.Label = BoostTextUtility.GetBoostText(boost.TimeInSeconds, boost.Percent);
        m_BoostInProgress.Content = BoostTextUtility.GetBoostInProgressDescription(boost.Percent);
        UpdateBoost(null);
        UpdateRaidInfo(null);
    }

    public Node GetPanelsTransform() => m_Panels;

    public void UpdateInterface(BigInteger income, int count, int maxCount, bool isIncomeLocked)
    {
        m_IsIncomeLocked = isIncomeLocked;
        m_Empty.SetActive(count == 0);
        m_Create.Node.SetActive(!isIncomeLocked);
        m_Count.Content =
            $"{TranslationManager.TranslateRaw("max_business_count", "general")} <color=#46AEFF><font-weight=\"800\">{count}/{maxCount}</font-weight></color>";
        m_IncomeFigure.Set(isIncomeLocked ? BigInteger.Zero : income, smallest: 1);
        UpdateIncomeColor();
        UpdateBoostButton();
    }

    /// <summary>The list rolls to its end, where the newest business stands, and that lights up.</summary>
    public void ShowNewest(bool isGreat)
    {
        if (!Node.ActiveInHierarchy) return;
        var card = m_Panels.Children[^1];
        card.Appear();
        Tween.To(() => m_Scroll.VerticalPosition, position => m_Scroll.VerticalPosition = position, 0, SecondsToRoll).Target(Node);
        this.CallLater(() =>
        {
            Celebration.Middle(card);
            if (isGreat) Celebration.Greatest(card);
        }, SecondsToRoll);
    }

    public void AfterOpen() => m_Scroll.NormalizedPosition = new Vector2(0, 1);
    public void SetNewAlertStatuses(bool isActive) => m_AlertBadge.SetNewAlertStatus(isActive);

    // ---- boost

    public void UpdateBoost(BusinessTotalBoost? boost)
    {
        m_Boost = boost;
        m_BoostTimer.SetActive(boost != null);
        m_BoostArrow.SetActive(boost != null);
        UpdateBoostTimer();
        UpdateBoostButton();
        UpdateIncomeColor();
    }

    public void UpdateBoostTimer()
    {
        if (m_Boost != null) m_BoostTime.Content = ClockText.WithHours(m_Boost.EndDate - TimeMaster.UnixNow);
    }

    private void UpdateBoostButton() => m_BoostButton.IsAllowed = m_Boost == null && !m_IsIncomeLocked;

    private void UpdateIncomeColor() => m_Income.Color =
        m_RaidPanel.IsIncomeLocked ? Look.Red : m_Boost != null ? Look.Green : Look.Text;

    // ---- raid

    public void UpdateRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidPanel.UpdateRaidInfo(raidInfo);
        UpdateIncomeColor();
    }
}

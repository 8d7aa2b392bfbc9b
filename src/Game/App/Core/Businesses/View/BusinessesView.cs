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
        foreach (var button in new[] { m_Create, m_Merge }) button.OnClick.Set(EventManagerWithContextClean.Trigger<StartCreateBusinessSignal>);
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
        m_Count.Content =
            $"{TranslationManager.TranslateRaw("max_business_count", "general")} <color=#46AEFF><font-weight=\"800\">{count}/{maxCount}</font-weight></color>";
        m_IncomeFigure.Set(isIncomeLocked ? BigInteger.Zero : income, smallest: 1);
        UpdateIncomeColor();
        UpdateBoostButton();
    }

    /// <summary>The button to the next business; with all places taken the one that merges. It is green while something new can be had there.</summary>
    public void ShowWays(bool canOpen, bool canMerge, bool isWorthALook)
    {
        m_Create.Node.SetActive(canOpen);
        m_Merge.Node.SetActive(canMerge && !canOpen);
        foreach (var way in new[] { m_Create, m_Merge }) way.Node.Restyle(isWorthALook ? ButtonStyle.Buy : ButtonStyle.Plain);
        (canOpen ? m_Create : m_Merge).Node.Add(m_AlertBadge.Node);
    }

    /// <summary>The list rolls to its top, where the newest business stands, and that lights up.</summary>
    public void ShowNewest(bool isGreat)
    {
        if (!Node.ActiveInHierarchy)
        {
            AfterOpen();
            return;
        }
        var card = m_Panels.Children[0];
        card.Appear();
        Tween.To(() => m_Scroll.VerticalPosition, position => m_Scroll.VerticalPosition = position, 1, SecondsToRoll).Target(Node);
        this.CallLater(() =>
        {
            Celebration.Middle(card);
            if (isGreat) Celebration.Large(card);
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
        if (m_Boost != null) m_BoostTime.Content = TimeText.Of(m_Boost.EndDate - TimeMaster.UnixNow);
    }

    /// <summary>Nobody pays for boosting nothing.</summary>
    private void UpdateBoostButton() => m_BoostButton.IsAllowed = m_Boost == null && !m_IsIncomeLocked && !m_Empty.ActiveSelf;

    private void UpdateIncomeColor() => m_Income.Color =
        m_RaidPanel.IsIncomeLocked ? Look.Red : m_Boost != null ? Look.Green : Look.Text;

    // ---- raid

    public void UpdateRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidPanel.UpdateRaidInfo(raidInfo);
        UpdateIncomeColor();
    }
}

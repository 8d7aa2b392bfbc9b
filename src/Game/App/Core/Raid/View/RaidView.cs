using System.Numerics;
using App.Core.Alerts;
using App.Core.Clicker.View;
using App.Core.Raid.Signal;
using App.Core.UI;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>The raids of late, what protects against the next ones, and the way to strike back.</summary>
public sealed partial class RaidView : WindowView
{
    private readonly SmartPool<RaidNotPaidPanel> m_NotPaidPanels;
    private readonly SmartPool<RaidSettledPanel> m_SettledPanels;
    private long m_InsuredUntil, m_Lawsuits;

    /// <summary>Mark of the way to the shop.</summary>
    public AlertBadge AlertBadge { get; }
    public RaidConfirmPanelView ConfirmPanelView { get; } = new("raid/strike_back", ButtonStyle.Buy);

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) EventManagerWithContextClean.Trigger<CheckToShowInsuranceOfferSignal>();
    }

    public override bool TryGoBack() => ConfirmPanelView.TryGoBack();

    public void AfterOpen() => m_ScrollView.VerticalPosition = 1;

    /// <summary>The newest raid stands first.</summary>
    public void UpdateInterface(IReadOnlyList<RaidInfo> raids)
    {
        m_NotPaidPanels.ReturnAllItems();
        m_SettledPanels.ReturnAllItems();
        m_Empty.SetActive(raids.Count == 0);
        foreach (var raid in raids.Reverse())
        {
            RaidHistoryPanel panel = raid.IsSettled ? m_SettledPanels.Pop(m_Rows) : m_NotPaidPanels.Pop(m_Rows);
            panel.Node.SetLast();
            panel.UpdateInterface(raid);
        }
    }

    /// <summary>Every second.</summary>
    public void ShowTimes()
    {
        foreach (var panel in m_NotPaidPanels.ActiveElements) panel.ShowTimes();
        foreach (var panel in m_SettledPanels.ActiveElements) panel.ShowTimes();
        m_InsuranceTimerText.Content = ClockText.WithHours(m_InsuredUntil - TimeMaster.UnixNow);
    }

    public void ShowLawsuits(CurrencyValueInfo info)
    {
        if (info.Value > m_Lawsuits) Celebration.Middle(m_Attack.Node);
        m_Lawsuits = info.Value;
    }

    /// <summary>Seconds until there are lawsuits again. Who has some reads what they are good for.</summary>
    public void ShowRestore(long seconds, BigInteger? prizesGrowFrom) => m_LawsuitsAbout.Content = m_Lawsuits > 0
        ? prizesGrowFrom is { } income ? Money.Fill(TranslationManager.TranslateRaw("raid/small_prizes", "raid"), income)
            : TranslationManager.TranslateRaw("raid/lawsuits_about", "raid")
        : TranslationManager.Format("raid/restored_in", "raid", ClockText.WithHours(seconds));

    // ---- insurance

    public void SetInsurancePrice(BigInteger price) => m_BuyInsuranceForSoftButton.Price = price;

    /// <summary>The last one that is missing is not for sale.</summary>
    public void ShowInsurance(CurrencyValueInfo info, long insuredUntil)
    {
        m_InsuredUntil = insuredUntil;
        var missing = info.IsInfinity ? 0 : info.MaxValue - info.Value;
        if (info.Value > m_Insurances.Done) Celebration.Middle(m_Insurance);
        m_Shield.Sprite = Shield(isInsured: info.IsInfinity || info.Value > 0);
        (m_Insurances.Count, m_Insurances.Done) = ((int)info.MaxValue, info.Value);
        m_BuyInsuranceForSoftButton.Button.Subject = info.Value;
        m_BuyInsuranceForSoftButton.Node.SetActive(missing >= 2);
        m_AdButton.IsAllowed = missing == 1;
        m_LastRow.SetActive(missing == 1);
        m_FullRow.SetActive(missing <= 0 && !info.IsInfinity);
        m_InsuranceTimerPanel.SetActive(info.IsInfinity);
        m_Left.Node.SetActive(missing > 0);
        m_Left.Content = TranslationManager.Format("raid/left", "raid", Math.Max(1, missing - 1));
        ShowTimes();
    }
}

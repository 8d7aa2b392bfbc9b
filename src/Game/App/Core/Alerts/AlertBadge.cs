namespace App.Core.Alerts;

/// <summary>The mark on a tab, a panel or a button: "new" until the player looks, else how much can be done there now.</summary>
public sealed partial class AlertBadge : Component
{
    private bool m_IsNewAlertActive;
    private bool m_IsAvailableAlertActive;
    private int m_AvailableAlertsCount;

    public void SetNewAlertStatus(bool isActive)
    {
        if (m_NewAlert == null) return;
        m_IsNewAlertActive = isActive;
        m_NewAlert.SetActive(isActive);
        if (isActive) m_AvailableAlert?.SetActive(false);
        // The other mark comes back with its next update.
        TrySetAvailableAlertStatus(!isActive && m_IsAvailableAlertActive, m_AvailableAlertsCount);
    }

    /// <summary>A count of 0 shows a dot without a number. Answers false when the mark cannot be seen.</summary>
    public bool TrySetAvailableAlertStatus(bool isActive, int count)
    {
        if (m_AvailableAlert == null) return false;
        m_IsAvailableAlertActive = isActive;
        m_AvailableAlertsCount = count;
        m_Counter?.SetCounter(count);
        if (m_IsNewAlertActive) return false;
        m_AvailableAlert.SetActive(isActive);
        return true;
    }
}

using Newtonsoft.Json;

namespace App.Core.Alerts;

/// What is saved of one "new" mark, inside the record of the feature that shows it.
[JsonObject(MemberSerialization.Fields)]
public sealed class NewAlertData
{
    private bool m_InvokedAfterCurrencyConditionMet;
    private bool m_IsCountConditionActive;
    private int m_CurrentEntitiesCount;
    private bool m_IsConditionMet;

    /// The player looked after the condition was met: it never marks again.
    public bool InvokedAfterCurrencyConditionMet { get => m_InvokedAfterCurrencyConditionMet; set => m_InvokedAfterCurrencyConditionMet = value; }
    /// There is more than at the last start; marks until the player looks.
    public bool IsCountConditionActive { get => m_IsCountConditionActive; set => m_IsCountConditionActive = value; }
    public int CurrentEntitiesCount { get => m_CurrentEntitiesCount; set => m_CurrentEntitiesCount = value; }
    public bool IsConditionMet { get => m_IsConditionMet; set => m_IsConditionMet = value; }
}

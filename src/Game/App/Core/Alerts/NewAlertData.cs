using Newtonsoft.Json;

namespace App.Core.Alerts;

/// What is saved of one "new" mark, inside the record of the feature that shows it.
[JsonObject(MemberSerialization.Fields)]
public sealed class NewAlertData
{
    /// The player looked after the condition was met: it never marks again.
    public bool InvokedAfterCurrencyConditionMet { get; set; }
    /// There is more than at the last start; marks until the player looks.
    public bool IsCountConditionActive { get; set; }
    public int CurrentEntitiesCount { get; set; }
    public bool IsConditionMet { get; set; }
}

using Newtonsoft.Json;

namespace App.Core.Alerts;

/// <summary>Saved state of one "new" mark, inside the record of the feature that shows it.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class NewAlertData
{
    /// <summary>The player looked after the condition was met: it never marks again.</summary>
    public bool InvokedAfterCurrencyConditionMet { get; set; }
    /// <summary>True when there is more to buy than at the last start: the feature has a mark until the player looks at it.</summary>
    public bool IsCountConditionActive { get; set; }
    public int CurrentEntitiesCount { get; set; }
    public bool IsConditionMet { get; set; }
}

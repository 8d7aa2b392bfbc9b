using App.Core.ResetProgress.Runtime;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>Three single offers and four bundles of them, with their saved records.</summary>
public static class ChoiceOffers
{
    private const string KeyPrefix = "offer_three_";

    /// <summary>Keys of the small, the medium and the big one.</summary>
    public static readonly string[] Singles = [KeyPrefix + "s", KeyPrefix + "m", KeyPrefix + "b"];

    public static bool Owns(string offerKey) => GetDataName(offerKey) != null;
    public static bool IsBoughtTrigger(string trigger) =>
        trigger.StartsWith(KeyPrefix, StringComparison.Ordinal) && trigger.EndsWith("_bought", StringComparison.Ordinal);

    public static string? GetDataName(string offerKey) => offerKey switch
    {
        KeyPrefix + "s" => nameof(FirstChoiceOfferData),
        KeyPrefix + "m" => nameof(SecondChoiceOfferData),
        KeyPrefix + "b" => nameof(ThirdChoiceOfferData),
        KeyPrefix + "duo_s_m" => nameof(ChoiceFirstSecondOfferData),
        KeyPrefix + "duo_s_b" => nameof(ChoiceFirstThirdOfferData),
        KeyPrefix + "duo_m_b" => nameof(ChoiceSecondThirdOfferData),
        KeyPrefix + "trio" => nameof(ChoiceTrioOfferData),
        _ => null,
    };
}

/// <summary>How one of the three stands.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class SingleChoiceOfferData : IResettableData, IDurationOfferData
{
    [field: JsonProperty("Status")] public int Status { get; set; }
    [field: JsonProperty("OfferEndDate")] public long OfferEndDate { get; set; }
    /// <summary>Set while the offer lasts as long as the event, not as long as its entry says.</summary>
    [field: JsonProperty("IsCalendarDuration")] public bool IsCalendarDuration { get; private set; }
    /// <summary>Length in seconds.</summary>
    [field: JsonProperty("CalendarDuration")] public long CalendarDuration { get; private set; }
    /// <summary>Unix seconds.</summary>
    [field: JsonProperty("EventStartTime")] public long EventStartTime { get; private set; }

    /// <summary>An event brings back what was let pass, but never what was bought.</summary>
    public void SetCalendarDuration(long startTime, long duration)
    {
        (IsCalendarDuration, EventStartTime, CalendarDuration) = (true, startTime, duration);
        if (Status != OfferStatus.Bought) Status = OfferStatus.InActive;
    }

    public void RemoveCalendarDuration() => IsCalendarDuration = false;

    public void WhenCreateNewData() => (Status, OfferEndDate, IsCalendarDuration, CalendarDuration, EventStartTime) = (0, 0, false, 0, 0);
}

[Controller] public sealed class FirstChoiceOfferData : SingleChoiceOfferData;
[Controller] public sealed class SecondChoiceOfferData : SingleChoiceOfferData;
[Controller] public sealed class ThirdChoiceOfferData : SingleChoiceOfferData;

/// <summary>How a bundle of them stands.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class ChoiceBundleData : IResettableData, IOfferData
{
    [field: JsonProperty("Status")] public int Status { get; set; }

    public void WhenCreateNewData() => Status = 0;
}

[Controller] public sealed class ChoiceFirstSecondOfferData : ChoiceBundleData;
[Controller] public sealed class ChoiceFirstThirdOfferData : ChoiceBundleData;
[Controller] public sealed class ChoiceSecondThirdOfferData : ChoiceBundleData;
[Controller] public sealed class ChoiceTrioOfferData : ChoiceBundleData;

/// <summary>The moments at which the popup of all three offers comes.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class MainChoiceOfferData : IResettableData
{
    /// <summary>Never set; the queue is rebuilt at each start.</summary>
    [field: JsonProperty("popup_queued")] public bool PopupQueued { get; private set; }
    /// <summary>Set once the popup was shown since the offers began.</summary>
    [field: JsonProperty("popup_shown_at_least_once")] public bool PopupShownAtLeastOnce { get; set; }
    /// <summary>Unix seconds.</summary>
    [field: JsonProperty("PopupCooldownEndDate")] public long PopupCooldownEndDate { get; set; }

    public void WhenCreateNewData() => (PopupQueued, PopupShownAtLeastOnce, PopupCooldownEndDate) = (false, false, 0);
}

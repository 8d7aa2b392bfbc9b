using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>How a special offer stands.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class SpecialOfferData : IResettableData, IDurationOfferData, ICooldownOfferData
{
    [field: JsonProperty("Status")] public int Status { get; set; }
    [field: JsonProperty("PopupCooldownEndDate")] public long PopupCooldownEndDate { get; set; }
    [field: JsonProperty("OfferEndDate")] public long OfferEndDate { get; set; }
    /// <summary>False while the offer's popup has not found its moment yet.</summary>
    [field: JsonProperty("OfferShowedOnCooldownEndDate")] public bool OfferShowedOnCooldownEndDate { get; set; } = true;

    public void WhenCreateNewData() => (Status, PopupCooldownEndDate, OfferEndDate, OfferShowedOnCooldownEndDate) = (0, 0, 0, true);
}

[Controller] public sealed class TriumphOfferData : SpecialOfferData;
[Controller] public sealed class SimplicityOfferData : SpecialOfferData;
[Controller] public sealed class RhythmOfferData : SpecialOfferData;
[Controller] public sealed class RadianceOfferData : SpecialOfferData;
[Controller] public sealed class PossibilitiesOfferData : SpecialOfferData;
[Controller] public sealed class PerfectionOfferData : SpecialOfferData;
[Controller] public sealed class PaletteOfferData : SpecialOfferData;
[Controller] public sealed class MomentsOfferData : SpecialOfferData;
[Controller] public sealed class GraceOfferData : SpecialOfferData;
[Controller] public sealed class GatesOfferData : SpecialOfferData;
[Controller] public sealed class BeautyOfferData : SpecialOfferData;
[Controller] public sealed class AchievementsOfferData : SpecialOfferData;

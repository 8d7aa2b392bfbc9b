using System.Numerics;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Items;

/// The player's side of a catalogue. After a restart a current item is a copy of the one in its group: they are matched by name.
[JsonObject(MemberSerialization.Fields)]
public abstract class ItemTypeData : IResettableData
{
    public Dictionary<string, ItemGroupData> ItemGroups { get => field ??= []; private set; }
    /// The thing of each group that he shows.
    public Dictionary<string, ItemData> CurrentItems { get => field ??= []; private set; }

    public void WhenCreateNewData() => (ItemGroups, CurrentItems) = ([], []);
}

[JsonObject(MemberSerialization.Fields)]
public sealed class ItemGroupData
{
    public List<ItemData> Items => field ??= [];
    public NewAlertData NewAlertData => field ??= new();
}

/// What is saved of one thing, also of those that the game no longer knows.
[JsonObject(MemberSerialization.Fields)]
public sealed class ItemData
{
    /// Its only name for ever.
    public string ItemName { get; set; } = "";
    /// While an offer shows it, the id of that offer.
    public string ItemTier { get; set; } = "";
    public bool IsPurchased { get; set; }
    /// The player could never pay it yet.
    public bool IsLocked { get; set; } = true;
    public bool IsHidden { get; set; }
    /// Set while an offer shows it, and for good once it was won there.
    public string? OfferType { get; set; }
    /// In whole dollars or coins.
    public BigInteger Price { get; set; }
    public NewAlertData? NewAlertData { get; set; }

    /// What a tap does instead of buying or selling: an offer leads to its window.
    [field: JsonIgnore] public Action? CustomCallback { get; set; }
    /// Most have one, places have two.
    [field: JsonIgnore] public IReadOnlyList<Sprite> ItemSprites { get => field ?? []; set; }

    public Sprite? ItemSprite => ItemSprites.Count > 0 ? ItemSprites[0] : null;
    public bool IsOfOffer => OfferType != null;
    /// Won in an offer, and not looked at yet.
    public bool IsNew => NewAlertData is { IsConditionMet: true, InvokedAfterCurrencyConditionMet: false };
}

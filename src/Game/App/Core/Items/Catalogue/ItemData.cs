using System.Numerics;
using System.Runtime.Serialization;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Items;

/// <summary>What a catalogue keeps of the player: things by their group.</summary>
public interface IItemTypeData
{
    SerializableDictionary<string, ItemGroupData> ItemGroups { get; }
    /// <summary>The thing of each group that the player shows.</summary>
    SerializableDictionary<string, ItemData> CurrentItems { get; }
}

/// <summary>The player's side of a catalogue. After a restart a current item is a copy of the one in its group: they are matched by name.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class ItemTypeData : IItemTypeData, IResettableData
{
    public SerializableDictionary<string, ItemGroupData> ItemGroups { get => field ??= []; private set; }
    public SerializableDictionary<string, ItemData> CurrentItems { get => field ??= []; private set; }

    public void WhenCreateNewData() => (ItemGroups, CurrentItems) = ([], []);
}

[JsonObject(MemberSerialization.Fields)]
public sealed class ItemGroupData
{
    public List<ItemData> Items => field ??= [];
    public NewAlertData NewAlertData => field ??= new();
}

/// <summary>Saved state of one thing, also of those that the game no longer sells.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class ItemData
{
    /// <summary>The thing's only name for ever.</summary>
    public string ItemName { get; set; } = "";
    /// <summary>Tier, or the id of the offer that shows it.</summary>
    public string ItemTier { get; set; } = "";
    public string? IconName { get; set; }
    public bool IsPurchased { get; set; }
    /// <summary>Set for a collectible until the player has had the money for it once.</summary>
    public bool IsLocked { get; set; }
    public bool IsHidden { get; set; }
    /// <summary>Offer that shows it now, or that it was won in.</summary>
    public string? OfferType { get; set; }
    /// <summary>Price in whole dollars or coins.</summary>
    [field: JsonProperty("m_BytePrice")] public BigInteger Price { get; set; }
    /// <summary>The price where older files have it.</summary>
    private byte[]? m_Price;
    public NewAlertData? NewAlertData { get; set; }

    /// <summary>Way to the offer that shows it, in place of buying.</summary>
    [field: JsonIgnore] public Action? CustomCallback { get; set; }
    /// <summary>Most have one, places have two.</summary>
    [field: JsonIgnore] public IReadOnlyList<Sprite> ItemSprites { get => field ?? []; set; }

    [OnDeserialized]
    private void TakeOldPrice(StreamingContext context)
    {
        if (m_Price != null) (Price, m_Price) = (new BigInteger(m_Price), null);
    }

    public Sprite? ItemSprite => ItemSprites.Count > 0 ? ItemSprites[0] : null;
    public bool IsOfOffer => OfferType != null;
    /// <summary>A vehicle won in an offer, and not looked at yet.</summary>
    public bool NewAlertStatus => NewAlertData is { IsConditionMet: true, InvokedAfterCurrencyConditionMet: false };
}

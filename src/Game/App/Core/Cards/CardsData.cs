using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Cards;

/// <summary>The player's card, its name, and the cards that were won.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CardsData : IResettableData
{
    /// <summary>Name on the card; empty until the player writes one.</summary>
    public string CardName { get; set; } = "";
    public int CurrentCard { get; set; }
    public SerializableDictionary<int, CardData> Cards { get; private set; } = [];
    /// <summary>The breaks or tickets that a card still wants.</summary>
    public SerializableDictionary<int, int> RewardCountMap { get; private set; } = [];
    /// <summary>The first card is yet to be chosen.</summary>
    public bool WasCreatedJustNow { get; set; }

    public void WhenCreateNewData() => (CardName, CurrentCard, Cards, RewardCountMap, WasCreatedJustNow) = ("", 0, [], [], true);
}

/// <summary>Saved state of a card.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class CardData
{
    public bool IsAvailable { get; set; }
    /// <summary>Won in an offer: it stays, whatever becomes of the offer.</summary>
    public bool IsPurchased { get; set; }
    public bool IsHidden { get; set; }
    public NewAlertData? NewAlertData { get; set; }

    /// <summary>The card's offer is over.</summary>
    public void Hide() => IsHidden = !IsPurchased;
}

using App.Core.Alerts;
using Newtonsoft.Json;
using App.Core.ResetProgress.Runtime;

namespace App.Core.Cards;

/// The player's card, its name, and what he has won.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CardsData : IResettableData
{
    /// Empty until the player writes one.
    public string CardName { get; set; } = "";
    public int CurrentCard { get; set; }
    public Dictionary<int, CardData> Cards { get; private set; } = [];
    /// The breaks or tickets that a card still wants.
    public Dictionary<int, int> RewardCountMap { get; private set; } = [];
    /// The first card is yet to be chosen.
    public bool WasCreatedJustNow { get; set; }

    public void WhenCreateNewData() => (CardName, CurrentCard, Cards, RewardCountMap, WasCreatedJustNow) = ("", 0, [], [], true);
}

/// What is saved of one card.
[JsonObject(MemberSerialization.Fields)]
public sealed class CardData
{
    public bool IsAvailable { get; set; }
    /// Won in an offer: it stays, whatever becomes of the offer.
    public bool IsPurchased { get; set; }
    public bool IsHidden { get; set; }
    public NewAlertData? NewAlertData { get; set; }

    /// Its offer is over.
    public void Hide() => IsHidden = !IsPurchased;
}

using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Cards;

/// <summary>The bank cards and what opens each of them.</summary>
public sealed class CardsDto
{
    [JsonProperty("cards")] public CardDto[] Cards { get; private set; } = [];
    /// <summary>The card of a new player.</summary>
    [JsonProperty("current_card_index")] public int CurrentCardIndex { get; private set; }
}

/// <summary>A card has one module: it is won by breaks or tickets, by a balance, or in an offer.</summary>
public sealed class CardDto
{
    /// <summary>The card's place in the list.</summary>
    [JsonProperty("id")] public int Id { get; private set; }
    [JsonProperty("type")] public string Type { get; private set; } = "";
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    [JsonProperty("text_color")] public string TextColor { get; private set; } = "";
    [JsonProperty("reward_module")] public CardAdsModuleDto? RewardModule { get; private set; }
    [JsonProperty("progress_module")] public CardProgressModuleDto? ProgressModule { get; private set; }
    [JsonProperty("offer_module")] public CardOfferModuleDto? OfferModule { get; private set; }
}

public sealed class CardAdsModuleDto
{
    [JsonProperty("ad_amount")] public int AdAmount { get; private set; }
}

public sealed class CardProgressModuleDto
{
    /// <summary>Balance in whole dollars.</summary>
    [JsonProperty("target_balance"), JsonConverter(typeof(DollarsConverter))] public BigInteger TargetBalance { get; private set; }
}

public sealed class CardOfferModuleDto
{
    [JsonProperty("offer_name")] public string OfferName { get; private set; } = "";
}

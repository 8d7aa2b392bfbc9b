using Newtonsoft.Json;

namespace App.Core.Cards;

/// The bank cards and what opens each of them.
public sealed class CardsDto
{
    [JsonProperty("cards")] public CardDto[] Cards { get; private set; } = [];
    /// The card of a new player.
    [JsonProperty("current_card_index")] public int CurrentCardIndex { get; private set; }
}

/// A card has one module: it is won by breaks or tickets, by a balance, or in an offer.
public sealed class CardDto
{
    /// Its place in the list.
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
    /// In whole dollars.
    [JsonProperty("target_balance")] public long TargetBalance { get; private set; }
}

public sealed class CardOfferModuleDto
{
    [JsonProperty("offer_name")] public string OfferName { get; private set; } = "";
}

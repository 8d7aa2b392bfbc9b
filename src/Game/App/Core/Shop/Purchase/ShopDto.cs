using Newtonsoft.Json;

namespace App.Core.Shop;

/// "ShopConfig": what each pack gives.
public sealed class ShopDto
{
    [JsonProperty("hard-module")] public ShopModuleDto HardModule { get; private set; } = new();
}

public sealed class ShopModuleDto
{
    [JsonProperty("lots")] public List<ShopLotDto> Lots { get; private set; } = [];
}

/// What the product with the same id gives.
public sealed class ShopLotDto
{
    [JsonProperty("id")] public int Id { get; private set; }
    /// The kind of reward.
    [JsonProperty("item")] public string Item { get; private set; } = "";
    /// Which one of that kind.
    [JsonProperty("item-id")] public string ItemId { get; private set; } = "";
    [JsonProperty("amount")] public int Amount { get; private set; }
    /// Only for what the game's own currencies buy: "Soft" is gold, "Hard" are diamonds.
    [JsonProperty("currency")] public string Currency { get; private set; } = "";
    [JsonProperty("price")] public long Price { get; private set; }
}

using Newtonsoft.Json;

namespace App.Core.Shop;

/// <summary>"ShopConfig": what each pack gives.</summary>
public sealed class ShopDto
{
    [JsonProperty("hard-module")] public ShopModuleDto HardModule { get; private set; } = new();
}

public sealed class ShopModuleDto
{
    [JsonProperty("lots")] public List<ShopLotDto> Lots { get; private set; } = [];
}

/// <summary>What the product with the same id gives.</summary>
public sealed class ShopLotDto
{
    [JsonProperty("id")] public int Id { get; private set; }
    /// <summary>The kind of reward.</summary>
    [JsonProperty("item")] public string Item { get; private set; } = "";
    /// <summary>Which thing of that kind.</summary>
    [JsonProperty("item-id")] public string ItemId { get; private set; } = "";
    [JsonProperty("amount")] public int Amount { get; private set; }
    /// <summary>Only for what the game's own currencies buy: "Soft" is gold, "Hard" are diamonds.</summary>
    [JsonProperty("currency")] public string Currency { get; private set; } = "";
    [JsonProperty("price")] public long Price { get; private set; }
}

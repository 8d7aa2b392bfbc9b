using Newtonsoft.Json;

namespace App.Core.Shop;

/// <summary>"ShopConfig": what each pack gives.</summary>
public sealed class ShopDto
{
    [JsonProperty("modules")] public List<ShopModuleDto> Modules { get; private set; } = [];
    [JsonProperty("hard-module")] public ShopModuleDto HardModule { get; private set; } = new();
}

public sealed class ShopModuleDto
{
    [JsonProperty("period")] public int Period { get; private set; }
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    [JsonProperty("max-lots")] public int MaxLots { get; private set; }
    [JsonProperty("key")] public string Key { get; private set; } = "";
    [JsonProperty("lots")] public List<ShopLotDto> Lots { get; private set; } = [];
}

/// <summary>What the product with the same id gives.</summary>
public sealed class ShopLotDto
{
    [JsonProperty("id")] public int Id { get; private set; }
    /// <summary>The kind of reward.</summary>
    [JsonProperty("item")] public string Item { get; private set; } = "";
    /// <summary>Id of the thing.</summary>
    [JsonProperty("item-id")] public string ItemId { get; private set; } = "";
    [JsonProperty("preview")] public string Preview { get; private set; } = "";
    [JsonProperty("amount")] public int Amount { get; private set; }
    [JsonProperty("weight")] public int Weight { get; private set; }
    /// <summary>Currency of the game that buys it: "Soft" is gold, "Hard" are diamonds.</summary>
    [JsonProperty("currency")] public string Currency { get; private set; } = "";
    [JsonProperty("price")] public long Price { get; private set; }
}

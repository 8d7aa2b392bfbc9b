using Newtonsoft.Json;

namespace App.Core.Items;

/// <summary>Catalogue: all groups of one type of things.</summary>
public sealed class ItemTypeDto
{
    [JsonProperty("item_groups")] public Dictionary<string, ItemGroupDto> ItemGroups { get; set; } = [];
    /// <summary>The light behind a thing, by its tier: "#RRGGBB".</summary>
    [JsonProperty("tier_colors")] public Dictionary<string, string> TierColors { get; set; } = [];
}

public sealed class ItemGroupDto
{
    /// <summary>Percent that is kept back when a thing is sold.</summary>
    [JsonProperty("tax_percent")] public int TaxPercent { get; set; }
    [JsonProperty("items")] public List<ItemDto> Items { get; set; } = [];
    /// <summary>The coin that pays for them, instead of money.</summary>
    [JsonProperty("currency_name")] public string CurrencyName { get; set; } = "";
    /// <summary>Balance from which on the group is marked as new, in whole dollars or coins; 0 stands for its cheapest thing.</summary>
    [JsonProperty("alert_currency_condition")] public long AlertCurrencyCondition { get; set; }
}

public sealed class ItemDto
{
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("description")] public string Description { get; set; } = "";
    /// <summary>Price in whole dollars or coins.</summary>
    [JsonProperty("price")] public long Price { get; set; }
    [JsonProperty("tier")] public string Tier { get; set; } = "";
    /// <summary>Money does not buy it, only an offer gives it.</summary>
    [JsonProperty("is_hidden")] public bool IsHidden { get; set; }
}

using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Items;

/// One catalogue: all groups of one type of things.
public sealed class ItemTypeDto
{
    [JsonProperty("item_groups")] public Dictionary<string, ItemGroupDto> ItemGroups { get; set; } = [];
    /// The light behind a thing, by its tier: "#RRGGBB".
    [JsonProperty("tier_colors")] public Dictionary<string, string> TierColors { get; set; } = [];
}

public sealed class ItemGroupDto
{
    /// What is kept back when a thing is sold.
    [JsonProperty("tax_percent")] public int TaxPercent { get; set; }
    [JsonProperty("items")] public List<ItemDto> Items { get; set; } = [];
    /// The coin that pays for them, instead of money.
    [JsonProperty("currency_name")] public string CurrencyName { get; set; } = "";
    /// From this balance on the group is marked as new; 0 stands for its cheapest thing.
    [JsonProperty("alert_currency_condition")] public BigInteger AlertCurrencyCondition { get; set; }
}

public sealed class ItemDto
{
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("description")] public string Description { get; set; } = "";
    /// In whole dollars or coins.
    [JsonProperty("price")] public long Price { get; set; }
    [JsonProperty("tier")] public string Tier { get; set; } = "";
    /// Money does not buy it, only an offer gives it.
    [JsonProperty("is_hidden")] public bool IsHidden { get; set; }
}

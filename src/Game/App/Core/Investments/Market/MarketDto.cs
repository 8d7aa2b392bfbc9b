using System.Numerics;
using Common.Serialization;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Investments.Market;

/// <summary>How a market moves, and when it is worth a "new" mark.</summary>
public abstract class MarketDto
{
    /// <summary>How long a price moves in one direction, in seconds.</summary>
    [JsonProperty("min_time_to_change_tendency")] public int MinTimeToChangeTendency { get; private set; }
    [JsonProperty("max_time_to_change_tendency")] public int MaxTimeToChangeTendency { get; private set; }
    /// <summary>The balance that marks the tab; 0 for the lowest price.</summary>
    [JsonProperty("alert_currency_condition"), JsonConverter(typeof(DollarsConverter))] public BigInteger AlertCurrencyCondition { get; private set; }
}

/// <summary>The configuration of a share or a coin. Prices are in whole dollars.</summary>
public abstract class TradedDto : IUsable
{
    public abstract string Name { get; }
    [JsonProperty("price")] public double Price { get; private set; }
    [JsonProperty("min_price")] public double MinPrice { get; private set; }
    [JsonProperty("max_price")] public double MaxPrice { get; private set; }
    public bool IsUsable => MinPrice > 0 && MinPrice <= MaxPrice;
    /// <summary>The number that exists in all.</summary>
    [JsonProperty("count")] public long Count { get; private set; }
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
}

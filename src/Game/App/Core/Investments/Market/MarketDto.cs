using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Investments.Market;

/// How a market moves, and when it is worth a "new" mark.
public abstract class MarketDto
{
    /// How long a price moves in one direction, in seconds.
    [JsonProperty("min_time_to_change_tendency")] public int MinTimeToChangeTendency { get; private set; }
    [JsonProperty("max_time_to_change_tendency")] public int MaxTimeToChangeTendency { get; private set; }
    /// The balance that marks the tab, in whole dollars; 0 for the lowest price.
    [JsonProperty("alert_currency_condition")] public BigInteger AlertCurrencyCondition { get; private set; }
}

/// Something that is traded. Prices are in whole dollars.
public abstract class TradedDto
{
    public abstract string Name { get; }
    [JsonProperty("price")] public double Price { get; private set; }
    [JsonProperty("min_price")] public double MinPrice { get; private set; }
    [JsonProperty("max_price")] public double MaxPrice { get; private set; }
    /// How many there are.
    [JsonProperty("count")] public long Count { get; private set; }
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
}

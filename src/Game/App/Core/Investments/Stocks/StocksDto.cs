using App.Core.Investments.Market;
using Newtonsoft.Json;

namespace App.Core.Investments.Stocks;

public sealed class StocksDto : MarketDto
{
    [JsonProperty("stocks")] public List<StockDto> Stocks { get; private set; } = [];
}

/// <summary>A company of the configuration.</summary>
public sealed class StockDto : TradedDto
{
    public override string Name => Company;
    [JsonProperty("company")] public string Company { get; private set; } = "";
    /// <summary>The percentage of a holding's value that is paid every three hours.</summary>
    [JsonProperty("dividend")] public double Dividend { get; private set; }
}

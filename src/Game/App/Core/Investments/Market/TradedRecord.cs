using Newtonsoft.Json;

namespace App.Core.Investments.Market;

/// <summary>The saved record of a share or a coin. Prices are in cents.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class TradedRecord
{
    public long Price { get; set; }
    /// <summary>The price of the player's last purchase or sale.</summary>
    public long LastPrice { get; set; }
    /// <summary>How many the player holds.</summary>
    public long Count { get; set; }

    // The leg on which the price is under way: from where, to where, how many seconds so far, of how many.
    public long StartPrice { get; set; }
    public long EndPrice { get; set; }
    public int Time { get; set; }
    public int EndTime { get; set; }
    /// <summary>Whether the next swing goes up.</summary>
    public bool Tendency { get; set; }

    /// <summary>The prices before each of the last steps, the oldest first.</summary>
    public List<long> PriceHistory => field ??= [];
}

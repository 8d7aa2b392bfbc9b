using Newtonsoft.Json;

namespace App.Core.Investments.Market;

/// What is saved of something that is traded. Prices are in cents.
[JsonObject(MemberSerialization.Fields)]
public abstract class TradedRecord
{
    public long Price { get; set; }
    /// At the player's last purchase or sale.
    public long LastPrice { get; set; }
    /// How many he holds.
    public long Count { get; set; }

    // The leg on which the price is under way: from where, to where, how far, how long (in seconds).
    public long StartPrice { get; set; }
    public long EndPrice { get; set; }
    public int Time { get; set; }
    public int EndTime { get; set; }
    /// Whether the next swing goes up.
    public bool Tendency { get; set; }

    /// Before each of the last steps, the oldest first.
    public List<long> PriceHistory => field ??= [];
}

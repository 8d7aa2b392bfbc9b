using Newtonsoft.Json;

namespace App.Core.Investments.Market;

/// <summary>What is saved of something that is traded. Prices are in cents.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class TradedRecord
{
    public long Price { get; set; }
    /// <summary>At the player's last purchase or sale.</summary>
    public long LastPrice { get; set; }
    /// <summary>Of the market. None: nobody counted them yet.</summary>
    public int? StepsSinceTrade { get; set; }
    /// <summary>How many the player holds.</summary>
    public long Count { get; set; }

    // The leg on which the price is under way: from where, to where, how far, how long (in seconds).
    public long StartPrice { get; set; }
    public long EndPrice { get; set; }
    public int Time { get; set; }
    public int EndTime { get; set; }
    /// <summary>Whether the next swing goes up.</summary>
    public bool Tendency { get; set; }

    /// <summary>Before each of the last steps, the oldest first.</summary>
    public List<long> PriceHistory => field ??= [];

    /// <summary>The player has bought or sold.</summary>
    public void RememberTrade() => (LastPrice, StepsSinceTrade) = (Price, 0);
}

using Newtonsoft.Json;

namespace App.Core.Currency;

/// <summary>A count with a limit that for a while can be infinite. A reset of the progress leaves it alone.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class RaidCounterData : IData
{
    public long Value { get; set; }
    public long MaxValue { get; set; }
    /// <summary>Unix seconds of the game clock.</summary>
    public long InfinityEndDate { get; set; }
    public bool WasCreatedJustNow { get; set; }

    public abstract void WhenCreateNewData();
}

/// <summary>The player's insurances against raids.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class InsuranceCurrencyData : RaidCounterData
{
    /// <summary>An infinite time has ended, and nobody has offered the next one yet.</summary>
    public bool ReadyShowOffer { get; set; }
    public bool CanBuyInfinity { get; set; }

    public override void WhenCreateNewData() => (Value, MaxValue, WasCreatedJustNow) = (2, 4, true);
}

/// <summary>The player's lawsuits against raiders.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class LawsuitCurrencyData : RaidCounterData
{
    public long LastRestoreDateUtc { get; private set; }

    public override void WhenCreateNewData() => (Value, MaxValue, WasCreatedJustNow, LastRestoreDateUtc) = (3, 3, true, 0);
}

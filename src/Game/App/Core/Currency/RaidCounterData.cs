using Newtonsoft.Json;

namespace App.Core.Currency;

/// A count with a limit that for a while can be infinite. A reset of the progress leaves it alone.
[JsonObject(MemberSerialization.Fields)]
public abstract class RaidCounterData : IData
{
    private long m_Value;
    private long m_MaxValue;
    private long m_InfinityEndDate;
    private bool m_WasCreatedJustNow;

    public long Value { get => m_Value; set => m_Value = value; }
    public long MaxValue { get => m_MaxValue; set => m_MaxValue = value; }
    /// Unix seconds of the game clock.
    public long InfinityEndDate { get => m_InfinityEndDate; set => m_InfinityEndDate = value; }
    public bool WasCreatedJustNow { get => m_WasCreatedJustNow; set => m_WasCreatedJustNow = value; }

    public abstract string Name();
    public abstract void WhenCreateNewData();
    public void BeforeSerialize() { }
}

/// The player's insurances against raids.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class InsuranceCurrencyData : RaidCounterData
{
    private bool m_ReadyShowOffer;
    private bool m_CanBuyInfinity;

    /// An infinite time has ended, and nobody has offered the next one yet.
    public bool ReadyShowOffer { get => m_ReadyShowOffer; set => m_ReadyShowOffer = value; }
    public bool CanBuyInfinity { get => m_CanBuyInfinity; set => m_CanBuyInfinity = value; }

    public override string Name() => nameof(InsuranceCurrencyData);
    public override void WhenCreateNewData() => (Value, MaxValue, WasCreatedJustNow) = (2, 4, true);
}

/// The player's lawsuits against raiders.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class LawsuitCurrencyData : RaidCounterData
{
    private long m_LastRestoreDateUtc;

    public long LastRestoreDateUtc => m_LastRestoreDateUtc;

    public override string Name() => nameof(LawsuitCurrencyData);
    public override void WhenCreateNewData() => (Value, MaxValue, WasCreatedJustNow, m_LastRestoreDateUtc) = (3, 3, true, 0);
}

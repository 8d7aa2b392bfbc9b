using Common.Data;
using Newtonsoft.Json;

namespace App.Core.Currency;

/// The player's insurances against raids; a reset of the progress leaves them alone.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class InsuranceCurrencyData : IData
{
    private long m_Value;
    private long m_MaxValue;
    private long m_InfinityEndDate;
    private bool m_WasCreatedJustNow;
    private bool m_ReadyShowOffer;
    private bool m_CanBuyInfinity;

    public long Value { get => m_Value; set => m_Value = value; }
    public long MaxValue { get => m_MaxValue; set => m_MaxValue = value; }
    /// Unix seconds of the game clock.
    public long InfinityEndDate { get => m_InfinityEndDate; set => m_InfinityEndDate = value; }
    public bool WasCreatedJustNow { get => m_WasCreatedJustNow; set => m_WasCreatedJustNow = value; }
    /// An infinite time has ended, and nobody has offered the next one yet.
    public bool ReadyShowOffer { get => m_ReadyShowOffer; set => m_ReadyShowOffer = value; }
    public bool CanBuyInfinity { get => m_CanBuyInfinity; set => m_CanBuyInfinity = value; }

    public string Name() => nameof(InsuranceCurrencyData);
    public void WhenCreateNewData() => (m_Value, m_MaxValue, m_WasCreatedJustNow) = (2, 4, true);
    public void BeforeSerialize() { }
}

/// The player's lawsuits against raiders; a reset of the progress leaves them alone.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class LawsuitCurrencyData : IData
{
    private long m_MaxValue;
    private long m_Value;
    private bool m_WasCreatedJustNow;
    private long m_InfinityEndDate;
    private long m_LastRestoreDateUtc;

    public long Value { get => m_Value; set => m_Value = value; }
    public long MaxValue { get => m_MaxValue; set => m_MaxValue = value; }
    public long InfinityEndDate { get => m_InfinityEndDate; set => m_InfinityEndDate = value; }
    public bool WasCreatedJustNow { get => m_WasCreatedJustNow; set => m_WasCreatedJustNow = value; }
    public long LastRestoreDateUtc => m_LastRestoreDateUtc;

    public string Name() => nameof(LawsuitCurrencyData);
    public void WhenCreateNewData() => (m_Value, m_MaxValue, m_WasCreatedJustNow, m_LastRestoreDateUtc) = (3, 3, true, 0);
    public void BeforeSerialize() { }
}

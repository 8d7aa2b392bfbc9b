using System.Numerics;
using System.Runtime.Serialization;
using App.Core.Currency;
using App.Core.ResetProgress.Runtime;
using Common.Data;
using Newtonsoft.Json;

namespace App.Core.SkipIt;

public enum SkipItType { Free, Paid }

/// The player's tickets. Free and paid ones are kept apart: paid ones survive a reset of the progress.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SkipItCurrencyData : IData, IResettableData
{
    private bool m_WasCreatedJustNow;
    private byte[]? m_FreeCount;
    private byte[]? m_PaidCount;
    private bool m_IsNewPlayer;
    private bool m_FreeRewardWasReceived;
    private int m_RewardAdCount;
    [NonSerialized] private BigInteger m_Free, m_Paid;

    public BigInteger FreeCount { get => m_Free; set => m_Free = value; }
    public BigInteger PaidCount { get => m_Paid; set => m_Paid = value; }
    public bool WasCreatedJustNow => m_WasCreatedJustNow;
    /// Gets the free tickets by his clicker's level, everyone else by watching videos.
    public bool IsNewPlayer { get => m_IsNewPlayer; set => m_IsNewPlayer = value; }
    public bool FreeRewardWasReceived { get => m_FreeRewardWasReceived; set => m_FreeRewardWasReceived = value; }
    public int RewardAdCount { get => m_RewardAdCount; set => m_RewardAdCount = value; }

    public string Name() => nameof(SkipItCurrencyData);

    public void WhenCreateNewData()
    {
        m_FreeCount = null;
        m_FreeRewardWasReceived = false;
        m_WasCreatedJustNow = true;
        m_RewardAdCount = 0;
    }

    public void BeforeSerialize()
    {
        m_FreeCount = SavedMoney.ToBytes(m_Free);
        m_PaidCount = SavedMoney.ToBytes(m_Paid);
    }

    public void Reset()
    {
        m_PaidCount = SavedMoney.ToBytes(m_Paid);
        WhenCreateNewData();
        TakeFromBytes();
    }

    [OnDeserialized]
    private void AfterDeserialize(StreamingContext _) => TakeFromBytes();

    private void TakeFromBytes()
    {
        m_Free = SavedMoney.FromBytes(m_FreeCount);
        m_Paid = SavedMoney.FromBytes(m_PaidCount);
    }
}

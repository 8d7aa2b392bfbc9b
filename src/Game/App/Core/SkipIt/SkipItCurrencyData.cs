using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.SkipIt;

public enum SkipItType { Free, Paid }

/// The player's tickets. Free and paid ones are kept apart: paid ones survive a reset of the progress.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SkipItCurrencyData : IData, IResettableData
{
    private bool m_WasCreatedJustNow;
    private BigInteger m_FreeCount;
    private BigInteger m_PaidCount;
    private bool m_IsNewPlayer;
    private bool m_FreeRewardWasReceived;
    private int m_RewardAdCount;

    public BigInteger FreeCount { get => m_FreeCount; set => m_FreeCount = value; }
    public BigInteger PaidCount { get => m_PaidCount; set => m_PaidCount = value; }
    public bool WasCreatedJustNow => m_WasCreatedJustNow;
    /// Gets the free tickets by his clicker's level, everyone else by watching videos.
    public bool IsNewPlayer { get => m_IsNewPlayer; set => m_IsNewPlayer = value; }
    public bool FreeRewardWasReceived { get => m_FreeRewardWasReceived; set => m_FreeRewardWasReceived = value; }
    public int RewardAdCount { get => m_RewardAdCount; set => m_RewardAdCount = value; }

    public string Name() => nameof(SkipItCurrencyData);

    public void WhenCreateNewData()
    {
        m_FreeCount = 0;
        m_FreeRewardWasReceived = false;
        m_WasCreatedJustNow = true;
        m_RewardAdCount = 0;
    }

    public void BeforeSerialize() { }
    public void Reset() => WhenCreateNewData();
}

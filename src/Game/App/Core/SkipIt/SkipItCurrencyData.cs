using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.SkipIt;

public enum SkipItType { Free, Paid }

/// <summary>The player's tickets. Free and paid ones are kept apart: paid ones survive a reset of the progress.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SkipItCurrencyData : IResettableData
{
    public BigInteger FreeCount { get; set; }
    public BigInteger PaidCount { get; set; }
    public bool WasCreatedJustNow { get; private set; }
    /// <summary>The free tickets come with a level of the clicker; for players of old they come with videos.</summary>
    public bool IsNewPlayer { get; set; }
    public bool FreeRewardWasReceived { get; set; }
    public int RewardAdCount { get; set; }

    public void WhenCreateNewData()
    {
        FreeCount = 0;
        FreeRewardWasReceived = false;
        WasCreatedJustNow = true;
        RewardAdCount = 0;
    }
}

namespace App.Core.Offers.Referral;

/// <summary>Limits how often codes can be tried.</summary>
public sealed class ReferralCodeCooldownController(ReferralOfferDto dto, ReferralOfferData data)
{
    private static long Now => Runtime.Current.Host.UtcNow.ToUnixTimeSeconds();

    public bool GetLockedState() => CalculateRemainingLockout() > 0;

    /// <summary>Seconds to wait; 0 when the player may try.</summary>
    public long CalculateRemainingLockout()
    {
        var (start, now) = (data.ReferralLockoutStartTime, Now);
        if (start == 0) return 0;
        if (now < start + dto.CodeEnterCooldown) return start + dto.CodeEnterCooldown - now;
        Reset();
        return 0;
    }

    /// <summary>Counts an attempt. False: the code must not reach the server.</summary>
    public bool TryRegisterAttempt()
    {
        var (attempts, now) = (data.ReferralAttemptTimestamps, Now);
        attempts.RemoveAll(attempt => attempt < now - dto.CodeEnterTime);
        attempts.Add(now);
        if (data.ReferralLockoutStartTime == 0 && attempts.Count >= dto.CodeEnterAttempts) data.ReferralLockoutStartTime = attempts[0];
        return !GetLockedState();
    }

    public void Reset()
    {
        data.ReferralAttemptTimestamps.Clear();
        data.ReferralLockoutStartTime = 0;
    }
}

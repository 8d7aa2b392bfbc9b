using Common.Platform;

namespace Common.ReferralSystem;

public static class BaseSettings
{
    /// <summary>The number of invited friends that makes a reward.</summary>
    public const int ReferralsToConsume = 3;

    public static string Url => WebAccess.Current.Addresses.Referral;
}

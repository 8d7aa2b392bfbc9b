using Common.Platform;

namespace Common.ReferralSystem;

public static class BaseSettings
{
    /// <summary>So many invited friends make a reward.</summary>
    public const int ReferralsToConsume = 3;

    public static string Url => WebAccess.Current.Addresses.Referral;
}

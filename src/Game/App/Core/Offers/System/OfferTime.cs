using Common.ZemtarLiveOps.OfferSystem;
using Utils.Timer;

namespace App.Core.Offers;

/// <summary>Offers keep their dates in calendar ticks, configurations speak of seconds.</summary>
public static class OfferTime
{
    public static long Now => TimeMaster.UtcNow.Ticks;
    public static long After(long date, long seconds) => date + seconds * TimeSpan.TicksPerSecond;
    public static long Of(long unixSeconds) => After(DateTime.UnixEpoch.Ticks, unixSeconds);
}

/// <summary>The saved state of an offer that ends.</summary>
public interface IDurationOfferData : IOfferData
{
    /// <summary>End in calendar ticks; 0 before the offer first began.</summary>
    long OfferEndDate { get; set; }
}

/// <summary>The saved state of an offer that puts itself before the player again and again.</summary>
public interface ICooldownOfferData : IOfferData
{
    /// <summary>End of the pause in calendar ticks; 0 when there is none.</summary>
    long PopupCooldownEndDate { get; set; }
}

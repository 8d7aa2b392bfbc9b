using Engine;

namespace App.Core.ServerTime.Runtime;

/// A clock that does not follow the computer's date: anchored once at start-up, it then counts real time.
public sealed class ServerTimeController : Component
{
    public const string LocalTimeKey = "use_local_time_debug_mode";

    /// The clock as a local date. Compare and store moments as `UtcNow` or Unix seconds: local time jumps twice a year.
    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Engine.Runtime.Current.Host.Zone);

    public static DateTime UtcNow
    {
        get
        {
            var clock = Engine.Runtime.Current.State<Clock>();
            return clock.IsLocalTimeEnabled || !clock.Instance.Alive() ? DeviceTime : clock.AppStartTimeUtc.AddSeconds(RealtimeSinceStartup() - clock.RealtimeSinceFirst);
        }
    }

    /// The developer's way back to the computer's own time.
    public static void SetLocalTimeEnabled(bool isEnabled) => Engine.Runtime.Current.State<Clock>().IsLocalTimeEnabled = isEnabled;

    public static double RealtimeSinceStartup() => Engine.Runtime.Current.RealSinceStart;

    public void Init()
    {
        Node.SurviveSceneLoads();
        Engine.Runtime.Current.State<Clock>().Instance = this;
        Anchor(DeviceTime, RealtimeSinceStartup());
    }

    private static void Anchor(DateTime utc, double heldAt)
    {
        var clock = Engine.Runtime.Current.State<Clock>();
        clock.AppStartTimeUtc = utc;
        clock.RealtimeSinceFirst = heldAt;
    }

    private static DateTime DeviceTime => Engine.Runtime.Current.Host.UtcNow.UtcDateTime;

    /// The moment that held at `RealtimeSinceFirst`: the computer's time at first use, until something better is known.
    private sealed class Clock
    {
        public ServerTimeController? Instance;
        public DateTime AppStartTimeUtc = DeviceTime;
        public double RealtimeSinceFirst;
        public bool IsLocalTimeEnabled;
    }
}

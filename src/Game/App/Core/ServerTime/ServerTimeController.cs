using Common.Balance;
using Common.Platform;
using Utils.Timer;

namespace App.Core.ServerTime.Runtime;

/// <summary>A clock that the player cannot move: it is set once at start-up by the server, and then counts real time.</summary>
[Stage(typeof(StartSceneInitPhase), -9990), IgnoreOtherStages]
public sealed class ServerTimeController : Component, IControlEntity
{
    public const string LocalTimeKey = "use_local_time_debug_mode";
    private const string Url = "/api/time";
    /// <summary>Seconds for the answer: a later one would find the time away already paid.</summary>
    private const int Timeout = 5;

    /// <summary>The clock as a local date. Compare and store moments as `UtcNow` or Unix seconds: local time jumps twice a year.</summary>
    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Engine.Runtime.Current.Host.Zone);

    public static DateTime UtcNow
    {
        get
        {
            var clock = Engine.Runtime.Current.State<Clock>();
            return clock.IsLocalTimeEnabled || !clock.Instance.Alive()
                ? DeviceTime
                : clock.AppStartTimeUtc.AddSeconds(RealtimeSinceStartup() - clock.RealtimeSinceFirst);
        }
    }

    /// <summary>The developer's way back to the computer's own time.</summary>
    public static void SetLocalTimeEnabled(bool isEnabled) => Engine.Runtime.Current.State<Clock>().IsLocalTimeEnabled = isEnabled;

    /// <summary>The server has answered, or will not. The start waits for it.</summary>
    public bool IsSet { get; private set; }

    public static double RealtimeSinceStartup() => Engine.Runtime.Current.RealSinceStart;

    private static DateTime DeviceTime => Engine.Runtime.Current.Host.UtcNow.UtcDateTime;

    public OperationStatus PreInit()
    {
        SetLocalTimeEnabled(Runtime.Preferences.GetInt(LocalTimeKey) == 1);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        Runtime.State<Clock>().Instance = this;
        WebRequest.Get(Url, Timeout).Send(answer =>
        {
            if (ReadTime(answer) is { } time) Runtime.State<Clock>().Set(time, answer.SentAt);
            else Runtime.State<Clock>().Set(DeviceTime, RealtimeSinceStartup());
            IsSet = true;
        });
        return OperationStatus.Done;
    }

    private static DateTime? ReadTime(WebRequest answer)
    {
        if (!answer.IsSuccess) return null;
        var read = new BalanceJsonReader().Deserialize<ServerResponse<long>>(answer.Text).Object;
        if (read == null || !read.ValidateStatus() || !TimeMaster.IsCredible(read.Data))
        {
            Log.Error(nameof(ServerTimeController), $"no time in the answer: {answer.Excerpt}");
            return null;
        }
        return DateTimeOffset.FromUnixTimeSeconds(read.Data).UtcDateTime;
    }

    /// <summary>A date, and the real time since the start at which it was right. Until the server answers, the computer's date at the first use.</summary>
    private sealed class Clock
    {
        public ServerTimeController? Instance;
        public bool IsLocalTimeEnabled;

        public DateTime AppStartTimeUtc { get; private set; } = DeviceTime;
        public double RealtimeSinceFirst { get; private set; }

        public void Set(DateTime utc, double heldAt) => (AppStartTimeUtc, RealtimeSinceFirst) = (utc, heldAt);
    }
}

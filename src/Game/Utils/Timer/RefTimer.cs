using Common.Serialization;
using Newtonsoft.Json;

namespace Utils.Timer;

/// <summary>A start date and a duration in seconds, measured against the game clock.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RefTimer
{
    [JsonProperty] public RefDateTime start_time;
    [JsonProperty] public float time;

    public RefTimer(float time) : this(time, TimeMaster.Now) { }

    [JsonConstructor]
    public RefTimer(float time, DateTime start)
    {
        this.time = time;
        start_time = new RefDateTime(start);
    }

    public virtual RefTimer Copy() => new(time, StartTime);
    public virtual bool IsCompleted => EndTime < TimeMaster.Now;
    public virtual float Passed => (float)(TimeMaster.Now - StartTime).TotalSeconds;
    /// <summary>The share that has passed, above 1 after the end.</summary>
    public virtual float Percent => time > 0 ? Passed / time : 1;
    public virtual float TimeLeft => time - Passed;
    public virtual float OverTime => Passed - time;
    public virtual float TotalTime => time;
    public virtual DateTime StartTime { get => start_time.Value; set => start_time.Value = value; }
    public virtual DateTime EndTime => StartTime.AddSeconds(time);
    public virtual int PeriodsCount => time > 0 ? (int)Math.Floor(Passed / time) : 0;

    /// <summary>Restarts at the beginning of the period that runs now; answers how many whole ones were over.</summary>
    public virtual int RemovePeriods()
    {
        var count = PeriodsCount;
        if (count != 0) StartTime = TimeMaster.Now.AddSeconds(-Passed % time);
        return count;
    }

    public bool IsDefault => start_time.IsDefault;
}

/// <summary>A timer some of whose seconds were skipped.</summary>
[SavedName("RefSkipableTimer")]
public sealed class RefSkipableTimer : RefTimer
{
    [JsonProperty("Skipped", Order = 1)] private float skipped;

    public RefSkipableTimer(float time) : base(time) { }
    public RefSkipableTimer(float time, DateTime start) : base(time, start) { }
    public RefSkipableTimer(RefTimer baseTimer) : base(baseTimer.TotalTime, baseTimer.StartTime) { }

    [JsonConstructor]
    public RefSkipableTimer(float time, DateTime start, float skipped) : base(time, start) => this.skipped = skipped;

    public float Skipped { get => skipped; set => skipped = value; }

    public override RefTimer Copy() => new RefSkipableTimer(time, StartTime, skipped);
    public override float Passed => skipped + base.Passed;
    public override DateTime EndTime => base.EndTime.AddSeconds(-skipped);
}

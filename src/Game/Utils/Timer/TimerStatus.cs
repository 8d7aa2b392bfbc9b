namespace Utils.Timer;

/// <summary>How far a countdown is, in seconds.</summary>
public struct TimerStatus(float time, float timeEnd, float timeStart)
{
    public TimerStatus(float timeEnd) : this(0, timeEnd, 0) { }
    public TimerStatus(float time, float timeEnd) : this(time, timeEnd, 0) { }

    public float Delta { get; set; }
    public float Time { get; set; } = time;
    public float TimeStart { get; set; } = timeStart;
    public float TimeEnd { get; set; } = timeEnd;

    public readonly float TimeTotal => TimeEnd - TimeStart;
    public readonly float TimeLeft => TimeEnd - Time;
    public readonly float Percent => Time / TimeTotal;
    public readonly float PercentLeft => 1 - Percent;

    public void SetTime(float newTime)
    {
        Delta = newTime - Time;
        Time = newTime;
    }
}

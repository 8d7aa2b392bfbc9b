using Common.DateHelper;
using Newtonsoft.Json;

namespace Utils.PelmoTimerSystem.Runtime;

/// <summary>The moments at which a timer begins and ends, in whole seconds. A saved record can hold it.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class PelmoTimerData
{
    private long m_StartTimeStamp;
    private long m_EndTimeStamp;
    private float m_Time;

    [NonSerialized] private DateTime m_StartTime;
    [NonSerialized] private DateTime m_EndTime;
    [NonSerialized] private bool m_Initialized;
    [NonSerialized] private IDateTimer? m_DateTimer;

    public PelmoTimerData(DateTime startDateUtc, float time, IDateTimer? dateTimer = null)
        : this(DateConverter.DateTimeToUnixTimeStamp(DateTime.SpecifyKind(startDateUtc, DateTimeKind.Utc)), time, dateTimer) { }

    public PelmoTimerData(long startTimeStamp, float time, IDateTimer? dateTimer = null)
    {
        m_StartTimeStamp = startTimeStamp;
        m_Time = time;
        var end = DateConverter.UnixTimeStampToDateTime(startTimeStamp).AddSeconds(time);
        m_EndTimeStamp = DateConverter.DateTimeToUnixTimeStamp(end);
        RestoreData(dateTimer);
        m_EndTime = end;
    }

    /// <summary>Begins now.</summary>
    public PelmoTimerData(long endTimeStamp, IDateTimer? dateTimer = null)
    {
        m_EndTimeStamp = endTimeStamp;
        m_StartTimeStamp = DateConverter.DateTimeToUnixTimeStamp(DateTime.SpecifyKind((dateTimer ?? new LocalDateTimer()).GetNow(), DateTimeKind.Utc));
        m_Time = endTimeStamp - m_StartTimeStamp;
        RestoreData(dateTimer);
    }

    public long StartTimeStamp => m_StartTimeStamp;
    public float Time => m_Time;
    public long EndTimeStamp => m_EndTimeStamp;
    public DateTime StartTime => m_StartTime;
    public DateTime EndTime => m_EndTime;
    /// <summary>False in an object read from a file, until `RestoreData`.</summary>
    public bool Initialized => m_Initialized;
    public IDateTimer? DateTimer => m_DateTimer;
    private static DateConverter DateConverter => new();

    public void RestoreData(IDateTimer? dateTimer = null)
    {
        m_DateTimer = dateTimer ?? new LocalDateTimer();
        m_StartTime = DateConverter.UnixTimeStampToDateTime(m_StartTimeStamp);
        m_EndTime = DateConverter.UnixTimeStampToDateTime(m_EndTimeStamp);
        m_Initialized = true;
    }
}

namespace Common.Sound;

/// <summary>An effect while it plays.</summary>
internal sealed class SoundInstance(string key, SoundNode node, double length, bool isLooped)
{
    private double m_Start = Runtime.Current.RealSinceStart;
    private double m_Length = length;

    public string Key => key;
    public SoundNode Node => node;
    public bool MayPause => isLooped;
    /// <summary>The share of its volume that it loses each frame; 0 while nobody has stopped it.</summary>
    public float StoppingSpeed { get; set; }

    private static double Now => Runtime.Current.RealSinceStart;

    /// <summary>The time is over; a sound without a length plays until it is stopped.</summary>
    public bool IsExpired => m_Length > 0 && Now - m_Start > m_Length;

    public void Pause()
    {
        node.Pause();
        // A length of 0 would mean: for ever.
        if (m_Length > 0) m_Length = Math.Max(m_Length - (Now - m_Start), 0.001);
    }

    public void Resume()
    {
        m_Start = Now;
        node.Resume();
    }
}

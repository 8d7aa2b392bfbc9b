namespace Common.Sound;

/// <summary>Plays the music, one piece after the other, for the whole run.</summary>
public sealed class MusicNode : Component, IUpdate
{
    private readonly ISoundPlayer m_Player = Runtime.Current.Host.Sound.CreatePlayer();
    private IReadOnlyList<Engine.Sound> m_Clips = [];
    private int m_Index;

    /// <summary>How loud the music is beside the effects.</summary>
    public float VolumeMultiplier { get; init; } = 0.5f;
    public float Volume { set => m_Player.Volume = value * VolumeMultiplier; }

    public void Play(IReadOnlyList<Engine.Sound> clips)
    {
        (m_Clips, m_Index) = (clips, 0);
        PlayCurrent();
    }

    public void Update()
    {
        if (m_Clips.Count < 2 || m_Player.IsPlaying) return;
        m_Index = (m_Index + 1) % m_Clips.Count;
        PlayCurrent();
    }

    /// <summary>A single piece begins again without a gap.</summary>
    private void PlayCurrent()
    {
        if (m_Clips.Count == 0) return;
        m_Player.Clip = m_Clips[m_Index];
        m_Player.Loop = m_Clips.Count == 1;
        m_Player.Play();
    }

    protected override void OnDestroyed() => m_Player.Dispose();
}

namespace Common.Sound;

/// <summary>Plays the music, one piece after the other, for the whole run.</summary>
public sealed class MusicNode : Component, IUpdate
{
    private readonly ISoundPlayer m_player = Runtime.Current.Host.Sound.CreatePlayer();
    private IReadOnlyList<Engine.Sound> m_clips = [];
    private int m_index;

    /// <summary>How loud the music is beside the effects.</summary>
    public float VolumeMultiplier { get; init; } = 0.5f;
    public float Volume { set => m_player.Volume = value * VolumeMultiplier; }

    public void Play(IReadOnlyList<Engine.Sound> clips)
    {
        (m_clips, m_index) = (clips, 0);
        PlayCurrent();
    }

    public void Update()
    {
        if (m_clips.Count < 2 || m_player.IsPlaying) return;
        m_index = (m_index + 1) % m_clips.Count;
        PlayCurrent();
    }

    /// <summary>A single piece begins again without a gap.</summary>
    private void PlayCurrent()
    {
        if (m_clips.Count == 0) return;
        m_player.Clip = m_clips[m_index];
        m_player.Loop = m_clips.Count == 1;
        m_player.Play();
    }

    protected override void OnDestroyed() => m_player.Dispose();
}

namespace Common.Sound;

/// <summary>The effects that play now. While looped ones are paused nothing expires and nothing fades.</summary>
internal sealed class SoundTracker
{
    private const float Inaudible = 0.01f;

    private readonly List<SoundInstance> m_Playing = [];
    private bool m_IsPaused;

    public void Track(SoundInstance sound) => m_Playing.Add(sound);
    public bool IsPlaying(string key) => m_Playing.Exists(sound => sound.Key == key);
    public void StopAll() => m_Playing.ToList().ForEach(End);

    /// <summary>Stops all of that key at once, or with a speed: the share of its volume that each loses in a frame.</summary>
    public void Stop(string key, float stoppingSpeed)
    {
        foreach (var sound in m_Playing.FindAll(sound => sound.Key == key))
            if (stoppingSpeed > 0) sound.StoppingSpeed = stoppingSpeed;
            else End(sound);
    }

    public void Fade()
    {
        for (var i = m_Playing.Count - 1; i >= 0 && !m_IsPaused; i--)
        {
            var sound = m_Playing[i];
            if (sound.StoppingSpeed <= 0) continue;
            sound.Node.Volume -= sound.Node.Volume * sound.StoppingSpeed;
            if (sound.Node.Volume <= Inaudible) End(sound);
        }
    }

    public void EndExpired()
    {
        for (var i = m_Playing.Count - 1; i >= 0 && !m_IsPaused; i--)
            if (m_Playing[i].IsExpired) End(m_Playing[i]);
    }

    public void SetPaused(bool isPaused)
    {
        if (m_IsPaused == isPaused) return;
        m_IsPaused = isPaused;
        foreach (var sound in m_Playing.Where(sound => sound.MayPause))
            if (isPaused) sound.Pause();
            else sound.Resume();
    }

    private void End(SoundInstance sound)
    {
        m_Playing.Remove(sound);
        sound.Node.Stop();
    }
}

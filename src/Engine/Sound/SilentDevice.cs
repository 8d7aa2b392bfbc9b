namespace Engine;

/// <summary>Keeps time like a sound device, without a sound.</summary>
public sealed class SilentDevice : ISoundDevice
{
    public float Volume { get; set; } = 1;
    /// <summary>All that were ever made, for whoever wants to know what would be heard.</summary>
    public List<ISoundPlayer> Players { get; } = [];

    public ISoundPlayer CreatePlayer()
    {
        var player = new Player();
        Players.Add(player);
        return player;
    }

    private sealed class Player : ISoundPlayer
    {
        private double m_start, m_position;
        private bool m_playing;

        public Sound? Clip { get; set; }
        public float Volume { get; set; } = 1;
        public float Pitch { get; set; } = 1;
        public bool Loop { get; set; }
        public bool IsPlaying => m_playing && Clip != null && (Loop || Position < Clip.Length);
        private double Position => m_position + (m_playing ? (Runtime.Current.RealSinceStart - m_start) * Pitch : 0);

        public void Play() { m_position = 0; Resume(); }
        public void Stop() { m_position = 0; m_playing = false; }
        public void Pause() { m_position = Position; m_playing = false; }
        public void Resume() { m_start = Runtime.Current.RealSinceStart; m_playing = true; }
        public void Dispose() => m_playing = false;
    }
}

namespace Engine;

/// <summary>Plays sounds; a computer without a sound device is silent.</summary>
public interface ISoundDevice
{
    float Volume { get; set; }
    ISoundPlayer CreatePlayer();
}

public interface ISoundPlayer : IDisposable
{
    Sound? Clip { get; set; }
    float Volume { get; set; }
    float Pitch { get; set; }
    bool Loop { get; set; }
    bool IsPlaying { get; }
    void Play();
    void Stop();
    void Pause();
    void Resume();
}

/// <summary>A sound as it lies in memory: 16 bits a sample.</summary>
public sealed record Sound(string Name, short[] Samples, int Channels, int Rate)
{
    public double Length => (double)Samples.Length / Channels / Rate;
}

namespace Common.Sound;

/// <summary>Plays one effect at a time; stopped, it is free for the next.</summary>
internal sealed class SoundNode(ISoundPlayer player, Action<SoundNode> returnToPool)
{
    public float Volume { get => player.Volume; set => player.Volume = value; }

    public void Play(Engine.Sound clip, float volume, float pitch, bool isLooped)
    {
        (player.Clip, player.Volume, player.Pitch, player.Loop) = (clip, volume, pitch, isLooped);
        player.Play();
    }

    public void Pause() => player.Pause();
    public void Resume() => player.Resume();

    public void Stop()
    {
        player.Stop();
        returnToPool(this);
    }

    public void Dispose() => player.Dispose();
}

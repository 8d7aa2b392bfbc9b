namespace App.Core.Windows;

/// <summary>Sound service of the windows. Ours plays sounds; it has neither channels nor snapshots of its mixer.</summary>
public interface IAudioService
{
    SoundPlaybackInfo PlaySound(SoundInfo info);
    void StopSound(string clipName, string channelName);
    void RegisterClip(string audioClipName, Engine.Sound audioClip);
    void TransitToSnapshot(string snapshotName);
    IAudioChannel? RegisterChannel(ChannelSettings settings);
    IAudioChannel? GetChannel(string channelName);
}

public interface IAudioChannel
{
    ISoundPlayer Play(ChannelSoundInfo info);
    void SetVolumeFactor(float factor);
}

public sealed record SoundInfo(string Key, float Volume = 1, string Category = "", bool Loop = false, int LoopCount = -1, bool CanLayerOnItself = false);
public sealed record ChannelSettings(string ChannelName, float Weight = 1, bool BypassMixer = false, bool Loop = false);
public sealed record ChannelSoundInfo(Engine.Sound AudioClip, string ClipName);

/// <summary>Handle that stops a sound. `Result` is false when there is nothing to stop.</summary>
public sealed class SoundPlaybackInfo
{
    private static readonly SoundPlaybackInfo s_invalid = new();

    private readonly IAudioService? m_AudioService;
    private readonly string m_ClipName = "", m_ChannelName = "";

    private SoundPlaybackInfo() { }

    public SoundPlaybackInfo(IAudioService audioService, string clipName, string channelName) =>
        (m_AudioService, m_ClipName, m_ChannelName, Result) = (audioService, clipName, channelName, true);

    public bool Result { get; }

    public static SoundPlaybackInfo Invalid() => s_invalid;
    public void Stop() => m_AudioService?.StopSound(m_ClipName, m_ChannelName);
}

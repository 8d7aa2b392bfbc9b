using Common.Sound;

namespace App.Core.Windows;

/// <summary>The sounds of windows, played like all others. What the game's sound cannot do is only written into the log.</summary>
public sealed class AudioService : IAudioService
{
    public SoundPlaybackInfo PlaySound(SoundInfo info)
    {
        Log.Info(null, "play " + info.Key);
        SoundController.Instance.PlaySound(info.Key, info.Volume, pitch: 1, info.CanLayerOnItself);
        return SoundPlaybackInfo.Invalid();
    }

    public void StopSound(string clipName, string channelName) => Log.Info(null, "stop");
    public void RegisterClip(string audioClipName, Engine.Sound audioClip) => Log.Info(null, "RegisterClip " + audioClipName);
    public void TransitToSnapshot(string snapshotName) => Log.Info(null, "TransitToSnapshot " + snapshotName);

    public IAudioChannel? RegisterChannel(ChannelSettings settings)
    {
        Log.Info(null, "RegisterChannel " + settings.ChannelName);
        return null;
    }

    public IAudioChannel? GetChannel(string channelName)
    {
        Log.Info(null, "GetChannel " + channelName);
        return null;
    }
}

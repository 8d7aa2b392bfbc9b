using Common.Sound;

namespace App.Core.Windows;

/// <summary>The sounds of windows, played like all others.</summary>
public sealed class AudioService : IAudioService
{
    public void PlaySound(string soundKey) => SoundController.Instance.PlaySound(soundKey, pitch: 1, canLayerOnItself: false);
}

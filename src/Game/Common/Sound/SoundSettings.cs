namespace Common.Sound;

/// <summary>How loud the player wants it; follows the switches of the settings.</summary>
internal sealed class SoundSettings(SoundData data)
{
    public SoundData Data => data;
    /// <summary>Volume of the sounds; 0 while they are switched off.</summary>
    public float SoundVolume => data.IsSoundActive ? data.PreferredSoundVolume : 0;
    public float MusicVolume => data.IsMusicActive ? data.PreferredMusicVolume : 0;

    /// <summary>Follows the signals of the settings for the whole run.</summary>
    public void Listen(IEventManager eventManager, Action onMusicChanged)
    {
        eventManager.Subscribe<SoundChangeSignal, bool>(this, isOn => data.IsSoundActive = isOn, removeOnSceneChanged: false);
        eventManager.Subscribe<MusicChangeSignal, bool>(this, isOn =>
        {
            data.IsMusicActive = isOn;
            onMusicChanged();
        }, removeOnSceneChanged: false);
    }
}

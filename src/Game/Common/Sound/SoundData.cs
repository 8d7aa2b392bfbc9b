using Newtonsoft.Json;

namespace Common.Sound;

/// <summary>The player's wishes for sound, music and vibration.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SoundData : IData
{
    private bool m_EnableSound = true;
    public float PreferredMusicVolume { get; private set; } = 1;
    public float PreferredSoundVolume { get; private set; } = 1;
    private bool m_EnableMusic = true;
    private bool m_EnableVibration = true;

    public bool IsSoundActive { get => m_EnableSound; set => m_EnableSound = value; }
    public bool IsMusicActive { get => m_EnableMusic; set => m_EnableMusic = value; }
    public bool IsVibrationActive { get => m_EnableVibration; set => m_EnableVibration = value; }
}

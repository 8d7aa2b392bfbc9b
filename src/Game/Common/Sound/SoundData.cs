using Newtonsoft.Json;

namespace Common.Sound;

/// <summary>What the player wants to hear.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SoundData : IData
{
    private bool m_EnableSound = true;
    private float m_PreferredMusicVolume = 1;
    private float m_PreferredSoundVolume = 1;
    private bool m_EnableMusic = true;
    private bool m_EnableVibration = true;

    public bool IsSoundActive { get => m_EnableSound; set => m_EnableSound = value; }
    public bool IsMusicActive { get => m_EnableMusic; set => m_EnableMusic = value; }
    public bool IsVibrationActive { get => m_EnableVibration; set => m_EnableVibration = value; }

    /// <summary>0 while switched off.</summary>
    public float SoundVolume => m_EnableSound ? m_PreferredSoundVolume : 0;
    public float MusicVolume => m_EnableMusic ? m_PreferredMusicVolume : 0;
}

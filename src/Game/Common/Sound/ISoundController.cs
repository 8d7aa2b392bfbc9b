namespace Common.Sound;

/// <summary>Plays effects by key. All of them play at the player's sound volume.</summary>
public interface ISoundController
{
    bool IsMusicActive { get; set; }
    bool IsSoundActive { get; set; }
    bool IsVibrationActive { get; set; }

    /// <summary>Plays an effect once. Without layering, one that still plays is not started again.</summary>
    void PlaySound(string soundKey, float? volume = null, float pitch = 1, bool canLayerOnItself = true);
    /// <summary>Repeats an effect for that time; for ever when `time` is 0.</summary>
    void PlayLoopSound(string soundKey, float time, float? volume = null, float pitch = 1);
    /// <summary>Stops an effect at once, or with a speed: the share of its volume that it loses each frame.</summary>
    void Stop(string soundName, float stoppingSpeed = 0);
    void PauseLoopedSounds();
    void UnpauseLoopedSounds();
}

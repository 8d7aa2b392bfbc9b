namespace Common.Sound;

/// Plays effects by key. All of them play at the player's sound volume.
public interface ISoundController
{
    bool IsMusicActive { get; set; }
    bool IsSoundActive { get; set; }
    bool IsVibrationActive { get; set; }

    /// Without layering, a sound that still plays is not started again.
    void PlaySound(string soundKey, float? volume = null, float pitch = 1, bool canLayerOnItself = true);
    /// Until it is stopped, when `time` is 0.
    void PlayLoopSound(string soundKey, float time, float? volume = null, float pitch = 1);
    /// At once, or with a speed: the share of its volume that it loses each frame.
    void Stop(string soundName, float stoppingSpeed = 0);
    void PauseLoopedSounds();
    void UnpauseLoopedSounds();
}

namespace Common.Sound;

/// <summary>Silence, before the game has its sound.</summary>
public sealed class MockSoundController : ISoundController
{
    public bool IsMusicActive { get => false; set => Refuse(); }
    public bool IsSoundActive { get => false; set => Refuse(); }
    public bool IsVibrationActive { get => false; set => Refuse(); }

    public void PlaySound(string soundKey, float? volume, float pitch, bool canLayerOnItself) { }
    public void PlayLoopSound(string soundKey, float time, float? volume, float pitch) { }
    public void Stop(string soundName, float stoppingSpeed) { }
    public void PauseLoopedSounds() { }
    public void UnpauseLoopedSounds() { }

    private static void Refuse() => Log.Error(null, "you try set value in mock object");
}

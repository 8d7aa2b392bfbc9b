namespace Common.Platform;

/// Taps that the player feels.
public interface IHaptics
{
    bool IsPresent { get; }
    /// Intensity and frequency from 0 to 1, the duration in seconds.
    void PlayConstant(float intensity, float frequency, float duration);
    void Vibrate(int milliseconds);
}

/// A desktop has nothing to feel.
public sealed class NoHaptics : IHaptics
{
    public bool IsPresent => false;
    public void PlayConstant(float intensity, float frequency, float duration) { }
    public void Vibrate(int milliseconds) { }
}

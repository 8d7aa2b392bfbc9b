namespace Common.Platform;

/// <summary>Taps that the player feels.</summary>
public interface IHaptics
{
    /// <summary>Gets ready for `Vibrate`.</summary>
    void Init() { }
    /// <summary>Intensity and frequency from 0 to 1, the duration in seconds.</summary>
    void PlayConstant(float intensity, float frequency, float duration);
    void Vibrate(int milliseconds);
}

/// <summary>A desktop has nothing to feel.</summary>
public sealed class NoHaptics : IHaptics
{
    public void PlayConstant(float intensity, float frequency, float duration) { }
    public void Vibrate(int milliseconds) { }
}

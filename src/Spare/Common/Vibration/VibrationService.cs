using Common.Platform;
using Common.Sound;
using Core.Scene;

namespace Common.Vibration;

public interface IVibrationService
{
    void Vibrate();
}

/// <summary>Shakes the device for a moment, when the player allows it.</summary>
public sealed class VibrationService : IVibrationService
{
    private const int Milliseconds = 40;

    public void Vibrate()
    {
        if (SoundController.Instance.IsVibrationActive) PlatformServices.Current.Haptics.Vibrate(Milliseconds);
    }
}

/// <summary>Gets the device ready to shake. A scene that wants it names its stage.</summary>
[Unplaced]
public sealed class VibrationController : Component, IControlEntity
{
    public OperationStatus Initing()
    {
        PlatformServices.Current.Haptics.Init();
        return OperationStatus.Done;
    }
}

/// <summary>A button that shakes the device.</summary>
public sealed class VibrationButton : Component
{
    private readonly VibrationService m_VibrationService = new();

    protected override void OnStarted() => Node.Get<Button>()?.OnClick.Add(m_VibrationService.Vibrate);
}

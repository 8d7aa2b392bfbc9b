using Common.Platform;

namespace App.Core.Haptic;

/// <summary>Asks for one tap that the player feels.</summary>
public sealed class HapticSignal;

/// <summary>A short, soft tap. Intensity and frequency go from 0 to 1, the duration is in seconds.</summary>
public static class HapticConstants
{
    public const float Intensity = 0.06f, Frequency = 0.19f, Duration = 0.05f;
}

/// <summary>Lets the player feel every control that is used.</summary>
public sealed class HapticClickView : Component
{
    protected override void OnEnabled() => Runtime.Pointer.ControlUsed.Add(OnControlUsed);
    protected override void OnDisabled() => Runtime.Pointer.ControlUsed.Remove(OnControlUsed);
    private static void OnControlUsed(Control control) => EventManagerWithContextClean.Trigger<HapticSignal>();
}

/// <summary>Taps the player's finger when somebody asks for it.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 600)]
public sealed class HapticController : Component, IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;

    private HapticData m_HapticData = new();

    public bool IsActive => m_HapticData.IsActive;
    public void SetActive(bool isActive) => m_HapticData.IsActive = isActive;

    public OperationStatus Initing()
    {
        m_HapticData = m_DataManager.GetData<HapticData>();
        m_EventManager.Subscribe<HapticSignal>(this, Tap);
        Node.Attach(new HapticClickView());
        return OperationStatus.Done;
    }

    private void Tap()
    {
        if (!IsActive) return;
        Log.Info(null, "Vibrate");
        PlatformServices.Current.Haptics.PlayConstant(HapticConstants.Intensity, HapticConstants.Frequency, HapticConstants.Duration);
    }
}

using Common.Platform;

namespace App.Core.Haptic;

/// <summary>Asks for one tap that the player feels.</summary>
public sealed class HapticSignal;

/// <summary>The switch of the settings.</summary>
public sealed class EnableHapticSignal;

public sealed class DisableHapticSignal;

/// <summary>Lets the player feel buttons, and whatever else asks for it, with a short, soft tap.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 600)]
public sealed class HapticController : Component, IControlEntity
{
    private const float Intensity = 0.06f, Frequency = 0.19f, Duration = 0.05f;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;

    private HapticData m_HapticData = new();

    public bool IsActive => m_HapticData.IsActive;
    public void SetActive(bool isActive) => m_HapticData.IsActive = isActive;

    public OperationStatus Initing()
    {
        m_HapticData = m_DataManager.GetData<HapticData>();
        m_EventManager.Subscribe<HapticSignal>(this, Tap);
        m_EventManager.Subscribe<EnableHapticSignal>(this, () => SetActive(true));
        m_EventManager.Subscribe<DisableHapticSignal>(this, () => SetActive(false));
        Runtime.Pointer.ControlUsed.Add(OnControlUsed);
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => Runtime.Pointer.ControlUsed.Remove(OnControlUsed);

    private void OnControlUsed(Control control) => Tap();

    private void Tap()
    {
        var haptics = PlatformServices.Current.Haptics;
        if (!IsActive || !haptics.IsPresent) return;
        Log.Info(null, "Vibrate");
        haptics.PlayConstant(Intensity, Frequency, Duration);
    }
}

using System.Collections;

namespace App.Core.ResetProgress;

/// <summary>Asks whether the player really wants to start over.</summary>
public sealed class OpenResetProgressSignal;

/// <summary>Lets the player start over. The button rests for ten seconds, so that nobody does it by mistake.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 200, typeof(ProxyWindowFeaturesController))]
public sealed class ResetProgressController : Component, IControlEntity
{
    private const int DelayToEnableButtonInSeconds = 10;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataResetter m_DataResetter = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private SceneController m_SceneController = null!;
    [FastWindow("ResetProgressView", onClosed: nameof(StopCountdown))] private ResetProgressView m_View = null!;
    private TaskHandle? m_TimerTask;

    public OperationStatus Initing()
    {
        m_View.Init(OnResetButtonClick);
        m_EventManager.Subscribe<OpenResetProgressSignal>(this, OpenView);
        return OperationStatus.Done;
    }

    private void OpenView()
    {
        StopCountdown();
        m_View.Open();
        m_TimerTask = StartTask(Countdown());
    }

    private void StopCountdown() => m_TimerTask?.Stop();

    private IEnumerator Countdown()
    {
        m_View.SetButtonInteractable(false);
        for (var left = DelayToEnableButtonInSeconds; left > 0; left--)
        {
            var time = $"{left} {TranslationManager.TranslateRaw("second", "general")}";
            m_View.SetButtonText(TranslationManager.Format("settings/confirm_timer", "settings", time));
            yield return Wait.Seconds(1);
        }
        m_View.SetButtonInteractable(true);
        m_View.SetButtonText(TranslationManager.TranslateRaw("settings/confirm", "settings"));
    }

    private void OnResetButtonClick() => m_SceneController.LoadSceneWithDelay(SceneController.CoreSceneName, ProgressReset);

    /// <summary>Empties the records behind the loading overlay, right before the old scene goes.</summary>
    private void ProgressReset()
    {
        m_DataManager.SaveByExit();
        m_WindowsManager.CloseAll();
        m_DataResetter.ResetAllData();
    }
}

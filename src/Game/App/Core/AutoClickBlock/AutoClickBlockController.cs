using System.Collections;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Signal;
using Common.Advertisement;
using Common.Analytics;

namespace App.Core.AutoClickBlock;

/// <summary>Watches for taps of a machine. When it sees them, taps pay nothing for three seconds.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100, typeof(ProxyWindowFeaturesController))]
public sealed class AutoClickBlockController : Component, IControlEntity, IFocusListener
{
    private const string ConfigKey = "AutoClickBlockConfig";
    private const int PopupDelayDuration = 3;

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [FastWindow("ClickBlockerWindow", closesOnBack: false)] private ClickBlockerWindow m_Window = null!;

    private IClickerCriteriaChecker[] m_Checkers = [];
    private AutoClickBlockRecorder? m_Recorder;
    /// <summary>The paid auto-clicker is no cheat.</summary>
    private bool m_BypassBlock;

    public OperationStatus Initing()
    {
        var config = ReadConfig();
        if (!config.Enabled) return OperationStatus.Done;
        if (config.RecordTime <= 0)
        {
            Log.Error(this, "a window of no length watches nothing");
            return OperationStatus.Done;
        }
        m_Checkers =
            [new PositionChecker(config.PositionCriteria), new IntervalChecker(config.IntervalCriteria), new FrequencyChecker(config.FrequencyCriteria)];
        m_Recorder = new AutoClickBlockRecorder(m_Checkers, config.RecordTime, OnRecordingFinished);

        m_EventManager.Subscribe<StartAutoClickSignal>(this, () => m_BypassBlock = true);
        m_EventManager.Subscribe<AutoClickEndedSignal>(this, EndBypass);
        m_EventManager.Subscribe<ClickHappenedSignal, ClickEventInfo>(this, OnClick);
        return OperationStatus.Done;
    }

    private IAutoClickConfig ReadConfig()
    {
        var data = m_DataManager.GetData<AutoClickBlockData>();
        m_ConfigLoader.LoadLiveOpsConfig<AutoClickBlockDto>(ConfigKey, out var config, out var fromLiveOps, x => !x.Enabled || x.RecordTime > 0);
        if (config == null || (!fromLiveOps && !data.IsNew)) return data;
        data.SyncWithDto(config);
        return config;
    }

    public void OnFocus(bool hasFocus)
    {
        if (hasFocus) m_Recorder?.Continue();
        else m_Recorder?.Stop();
    }

    protected override void OnDestroyed() => m_Recorder?.Stop();

    private void EndBypass()
    {
        m_BypassBlock = false;
        foreach (var checker in m_Checkers) checker.Clear();
    }

    private void OnClick(ClickEventInfo click)
    {
        // What the paid auto-clicker taps says nothing about the player.
        if (!m_BypassBlock) m_Recorder!.RecordClick(click);
    }

    private void OnRecordingFinished()
    {
        if (!m_BypassBlock && m_Checkers.Any(checker => checker.IsTrue)) StartTask(Block());
        else m_Recorder!.StartWindow();
    }

    private IEnumerator Block()
    {
        m_ClickerController.SetIncomeEnabled(false);
        m_Window.Open();
        for (var left = PopupDelayDuration; left >= 0; left--)
        {
            m_Window.SetTimerText($"{left} {TranslationManager.TranslateRaw("second", "general")}");
            if (left > 0) yield return Wait.Seconds(1);
        }
        m_Window.Close();
        // An advertisement may follow; the player's income does not wait for it.
        m_ClickerController.SetIncomeEnabled(true);
        m_InterstitialController.ShowInterstitial(AnalyticsInfo.ClickerPlace, AnalyticsInfo.BlockAutoClicker, ignoreTimers: true);
    }
}

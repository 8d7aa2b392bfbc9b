using App.Core.Clicker.Controller;
using App.Core.Clicker.Dto;
using App.Core.Clicker.Signal;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Clicker.Shortcuts;

/// <summary>The clicker taps by itself for a while, which the auto-clicker counts.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class AutoClickerShortcut : ClickerShortcut<StartAutoClickSignal, AutoClickRewardWatchSignal, AutoClickEndedSignal>, IFocusListener
{
    [Inject] private ClickerController m_Clicker = null!;

    private AutoClicker? m_AutoClicker;

    public override string Key => "autoclicker";
    public override string Drawing => "hand";
    public override SKColor Light => Look.Sky;
    public override string Place => AnalyticsInfo.AutoClickerPlace;
    public override string Reason => AnalyticsInfo.AdsAutoClicker;
    public override int Seconds => (int)m_Clicker.AutoClickerSettings.DurationSeconds;
    public override int SecondsLeft => (int)(m_AutoClicker?.RemainingTime ?? 0);
    public override string GetRunningText(ClickerLevelDto level) => TranslationManager.TranslateRaw("auto_clicker_name", "general");
    public override string GetOffer(ClickerLevelDto level) => TranslationManager.Format("auto_clicker", "general", Seconds);

    protected override void OnBegun()
    {
        m_AutoClicker ??= new AutoClicker(m_Clicker.AutoClickerSettings, m_Clicker.OnClick, End);
        m_AutoClicker.StartAutoClick();
    }

    public override void CountSecond() { }

    public void OnFocus(bool hasFocus)
    {
        if (hasFocus) m_AutoClicker?.Resume();
        else m_AutoClicker?.Pause();
    }

    protected override void OnDestroyed() => m_AutoClicker?.Dispose();
}

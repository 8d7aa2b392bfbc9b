using App.Core.Haptic;
using App.Core.LanguageChange;
using App.Core.Offers.Referral;
using App.Core.Support;
using Common.Sound;

namespace App.Core.Settings;

/// <summary>The settings window, and the one with the languages.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 30, typeof(ProxyWindowFeaturesController))]
public sealed class SettingsController : Component, IControlEntity, ISettingsWindowStatus
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private HapticController m_HapticController = null!;
    [Inject] private SoundController m_SoundController = null!;
    [Inject] private LanguageChangeController m_LanguageChangeController = null!;
    [FastWindow("SettingsWindow")] private SettingsView m_SettingsView = null!;
    [FastWindow("SelectLanguageWindow")] private SelectLanguageWindow m_SelectLanguageWindow = null!;

    public bool IsActive => m_SettingsView.Alive() && m_SettingsView.Node.ActiveSelf;

    public OperationStatus Initing()
    {
        m_SettingsView.Init(ToggleHaptic, ToggleMusic, ToggleSound, SendSupportMail, OpenLanguageSelectWindow);
        m_SelectLanguageWindow.Init(m_LanguageChangeController.AvailableLanguages, OnLanguageSelected);
        m_EventManager.Subscribe<SettingsOpenSignal>(this, OpenSettingsWindow);
        m_EventManager.Subscribe<UpdateSettingsWindowSignal>(this, UpdateSettingsWindow);
        return OperationStatus.Done;
    }

    public void ToggleHaptic(bool isOn) => m_HapticController.SetActive(isOn);
    public void ToggleMusic(bool isOn) => m_EventManager.TriggerEvent<MusicChangeSignal, bool>(isOn);
    public void ToggleSound(bool isOn) => m_EventManager.TriggerEvent<SoundChangeSignal, bool>(isOn);
    public void SendSupportMail() => m_EventManager.TriggerEvent<SupportRequestSignal>();

    public void OpenSettingsWindow() => m_SettingsView.Open(UpdateSettingsWindow);

    public void UpdateSettingsWindow()
    {
        var canEnterCode = ApplicationContext.GetContext()?.GetBeansByInterface<IReferralOfferStatus>() is [var referral, ..]
            && referral.IsEnabled
            && !referral.IsAlreadyReferral;
        m_SettingsView.UpdateInterface(m_HapticController.IsActive, m_SoundController.IsMusicActive, m_SoundController.IsSoundActive,
            canEnterCode, m_LanguageChangeController.SelectedLanguage);
    }

    public void OpenLanguageSelectWindow() => m_SelectLanguageWindow.Open(UpdateLanguageSelectWindow);

    private void UpdateLanguageSelectWindow() => m_SelectLanguageWindow.UpdateInterface(m_LanguageChangeController.SelectedLanguage);

    private void OnLanguageSelected(string languageKey)
    {
        if (languageKey != m_LanguageChangeController.SelectedLanguage)
            Log.FailureOf(this, m_LanguageChangeController.TryChangeLanguage(languageKey, UpdateLanguageSelectWindow));
    }
}

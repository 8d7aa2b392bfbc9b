namespace App.Core.Settings;

/// <summary>Sound, music and the language, and the ways to support, to a code and to a new beginning.</summary>
public sealed partial class SettingsView : WindowView
{
    public void Init(Action<bool> hapticToggleAction, Action<bool> musicToggleAction,
        Action<bool> soundToggleAction, Action supportClickAction, Action languageClickAction)
    {
        m_HapticToggle.AddOnToggle(hapticToggleAction);
        m_MusicToggle.AddOnToggle(musicToggleAction);
        m_SoundToggle.AddOnToggle(soundToggleAction);
        m_SupportButton.OnClick.ReplaceAll(supportClickAction);
        m_LanguageButton.OnClick.ReplaceAll(languageClickAction);
    }

    public void UpdateInterface(bool hapticEnabled, bool musicEnabled, bool soundEnabled, bool canEnterCode, string language)
    {
        m_Language.Content = TranslationManager.TranslateRaw(language, "localization_languages");
        m_HapticToggle.FastChange(hapticEnabled);
        m_MusicToggle.FastChange(musicEnabled);
        m_SoundToggle.FastChange(soundEnabled);
        m_EnterReferralCodeButton.Node.SetActive(canEnterCode);
    }
}

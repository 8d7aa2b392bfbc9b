using App.Core.Windows;
using Common.Data;

namespace App.Core.LanguageChange;

/// Changes the language while the game runs: everything is saved, and the core scene is built again in the new one.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 29)]
public sealed class LanguageChangeController : Component, IControlEntity
{
    [Inject] private LanguageInitializer m_LanguageInitializer = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private SceneController m_SceneController = null!;

    public IReadOnlyList<string> AvailableLanguages => m_LanguageInitializer.AvailableLanguages;
    public string SelectedLanguage => m_LanguageInitializer.ActiveLanguage;

    /// The callback comes before the change: whoever shows the languages marks the one that is still spoken.
    public void TryChangeLanguage(string languageToSet, Action? updateInterfaceCallback = null)
    {
        updateInterfaceCallback?.Invoke();
        SetLanguage(languageToSet, reloadScene: true);
    }

    public void SetLanguage(string languageKey, bool reloadScene)
    {
        m_LanguageInitializer.SetLanguage(languageKey);
        if (!reloadScene) return;
        m_WindowsManager.CloseAll();
        m_DataManager.SaveByExit();
        m_SceneController.LoadSceneWithDelay(SceneController.CoreSceneName);
    }
}

using App.Core.Shop;
using App.Core.UI.Windows.DownloadProgressPopup;
using App.Core.UI.Windows.InfoPopup;
using Common.Internet;

namespace App.Core.LanguageChange;

/// <summary>Changes the language while the game runs: everything is saved, and the core scene is built again in the new one.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 29)]
public sealed class LanguageChangeController : Component, IControlEntity
{
    [Inject] private LanguageInitializer m_LanguageInitializer = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private SceneController m_SceneController = null!;
    [Inject] private DownloadProgressPopupController m_DownloadPopup = null!;
    [Inject] private ShopNoConnectionController m_NoConnectionController = null!;

    public IReadOnlyList<string> AvailableLanguages => m_LanguageInitializer.AvailableLanguages;
    public string SelectedLanguage => m_LanguageInitializer.ActiveLanguage;

    /// <summary>The callback comes before the change: whoever shows the languages marks the one that is still spoken.</summary>
    public async Task TryChangeLanguage(string languageToSet, Action? updateInterfaceCallback = null)
    {
        var pack = m_LanguageInitializer.GetServerLanguage(languageToSet);
        var isReady = !pack.IsExist
            || m_LanguageInitializer.IsFontCachedAndHashMatches(languageToSet) && await m_LanguageInitializer.LoadFontAssetAsync(pack.Object);
        updateInterfaceCallback?.Invoke();
        if (isReady) SetLanguage(languageToSet, reloadScene: true);
        else ShowDownloadPopup(languageToSet);
    }

    public void SetLanguage(string languageKey, bool reloadScene)
    {
        m_LanguageInitializer.SetLanguage(languageKey);
        if (!reloadScene) return;
        m_WindowsManager.CloseAll();
        m_DataManager.SaveByExit();
        m_SceneController.LoadSceneWithDelay(SceneController.CoreSceneName);
    }

    public void ShowDownloadPopup(string languageName) => OpenPopup(new InfoPopupConfig(
        TranslationManager.TranslateRaw("settings/bundle_loading", "settings"),
        TranslationManager.TranslateRaw("settings/language_text", "settings"),
        () => StartFontAssetDownload(languageName),
        TranslationManager.TranslateRaw("settings/Download", "settings"),
        DeclineText: TranslationManager.TranslateRaw("cancel", "general"),
        EnableDeclineButton: true));

    public void ShowErrorPopup() => OpenPopup(new InfoPopupConfig(
        TranslationManager.TranslateRaw("purchase_fail_title", "shop"),
        TranslationManager.TranslateRaw("connection_interrupted/head", "shop")));

    /// <summary>The language changes when the player taps the popup's button after the download.</summary>
    public void StartFontAssetDownload(string languageName)
    {
        if (NoInternetController.NoInternet)
        {
            m_NoConnectionController.ShowNoInternetWindow();
            return;
        }
        m_DownloadPopup.OpenPopup(new DownloadProgressPopupConfig(() => SetLanguage(languageName, reloadScene: true), CloseOnAccept: true));
        this.CallLater(() => Log.FailureOf(this, Download(languageName)), 1);
    }

    private async Task Download(string languageName)
    {
        var pack = m_LanguageInitializer.GetServerLanguage(languageName);
        if (pack.IsExist && await m_LanguageInitializer.LoadFontAssetAsync(pack.Object, m_DownloadPopup.SetProgress))
            m_DownloadPopup.SetButtonInteractable(true);
        else
        {
            ShowErrorPopup();
            m_DownloadPopup.ClosePopup();
        }
    }

    private void OpenPopup(InfoPopupConfig config) => m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(config);
}

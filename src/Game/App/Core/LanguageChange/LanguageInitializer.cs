using Common.AssetBundleService;
using Meta.AssetBundles.External;

namespace App.Core.LanguageChange;

/// <summary>Sets the player's language at every start of a scene.</summary>
[ComponentBean, Stage(typeof(StartSceneInitPhase), 0), Stage(typeof(CoreSceneInitPhase), 28)]
public sealed class LanguageInitializer : Component, IControlEntity
{
    private const string FontsConfigKey = "ServerLanguagesConfig";
    private const LanguageId DefaultLanguage = LanguageId.English;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetBundleController m_AssetBundleController = null!;

    private SelectedLanguageData m_SelectedLanguageData = new();
    private FontLocalizationManager? m_FontLocalizationManager;
    private ServerLanguagesDto m_FontsDto = new();
    private List<string> m_AvailableLanguages = [];
    private bool m_LanguageSetupCompleted;

    public bool IsLanguageLoaded => m_LanguageSetupCompleted;
    public string ActiveLanguage => m_SelectedLanguageData.ActiveLanguage;
    public IReadOnlyList<string> AvailableLanguages => m_AvailableLanguages;

    public OperationStatus Initing()
    {
        m_SelectedLanguageData = m_DataManager.GetData<SelectedLanguageData>();
        if (m_ConfigLoader.LoadLiveOpsConfig(FontsConfigKey, out ServerLanguagesDto? fonts)) m_FontsDto = fonts;
        m_AvailableLanguages = TranslationManager.AvailableLanguages.ConvertAll(language => $"{language}");
        m_FontLocalizationManager = new FontLocalizationManager(m_AssetBundleController);
        m_FontLocalizationManager.ClearFontAssetList();

        var name = GetLanguage();
        var pack = GetServerLanguage(name);
        if (pack.IsExist) Log.FailureOf(this, SetLanguageWithPack(pack.Object));
        else SetLanguage(name);
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_FontLocalizationManager?.Dispose();

    /// <summary>The start waits for the letters; without them the game speaks English.</summary>
    private async Task SetLanguageWithPack(ServerLanguageDto pack) =>
        SetLanguage(await LoadFontAssetAsync(pack) ? pack.LanguageName : $"{DefaultLanguage}");

    public Task<bool> LoadFontAssetAsync(ServerLanguageDto language, Action<DownloadProgress>? onProgress = null) =>
        m_FontLocalizationManager!.LoadFontAssetAsync(language, onProgress);

    public bool IsFontCachedAndHashMatches(string languageKey) => m_FontLocalizationManager!.IsFontCachedAndHashMatches(languageKey);

    /// <summary>A name that is no language's means English.</summary>
    public void SetLanguage(string languageKey)
    {
        if (!Enum.TryParse<LanguageId>(languageKey, ignoreCase: true, out var language) || !Enum.IsDefined(language))
            (language, languageKey) = (DefaultLanguage, $"{DefaultLanguage}");
        m_SelectedLanguageData.ActiveLanguage = languageKey;
        TranslationManager.SetLanguage(language, autoSave: true);
        m_LanguageSetupCompleted = true;
    }

    /// <summary>The font pack that the language needs, if it needs one.</summary>
    public Result<ServerLanguageDto> GetServerLanguage(string languageName)
    {
        var found = m_FontsDto.Languages.Find(one => one.LanguageName == languageName);
        return new Result<ServerLanguageDto>(found, found != null);
    }

    /// <summary>The player's choice, else the device's language, else English; of those that are offered.</summary>
    private string GetLanguage()
    {
        if (m_AvailableLanguages.Contains(ActiveLanguage)) return ActiveLanguage;
        var device = $"{TranslationManager.CurrentLanguage}";
        return m_AvailableLanguages.Contains(device) ? device : $"{DefaultLanguage}";
    }
}

using App.Core.UI.Windows.InfoPopup;
using Common.Platform;

namespace App.Core.ForceUpdate;

/// <summary>Sends players of a version that is too old to its successor.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100, typeof(ProxyWindowFeaturesController))]
public sealed class ForceUpdateController : Component, IControlEntity
{
    private const string ConfigKey = "ForceUpdateConfig";
    private const string Tag = "force_update";

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;

    private ForceUpdateDto? m_Config;
    private ForceUpdatePlatformDto? m_Platform;

    public OperationStatus Initing()
    {
        m_ConfigLoader.LoadLiveOpsConfig(ConfigKey, out m_Config);
        if (!IsVersionValid()) OpenForceUpdateView();
        return OperationStatus.Done;
    }

    public bool IsVersionValid()
    {
        if (m_Config is not { Enabled: true }) return true;
        var name = PlatformHelper.RunningPlatform.ToLowerInvariant();
        m_Platform = m_Config.Platforms.Find(platform => platform.PlatformName == name);
        if (m_Platform != null) return IsAtLeast(AppInfo.Version, m_Platform.MinVersion);
        Log.Error(null, $"Platform {name} not found in force update config");
        return true;
    }

    /// <summary>Part by part; a missing part is lower than 0. A typing error locks nobody out.</summary>
    internal static bool IsAtLeast(string version, string minVersion)
    {
        if (Version.TryParse(version, out var current) && Version.TryParse(minVersion, out var lowest)) return current >= lowest;
        Log.Error(typeof(ForceUpdateController), $"cannot compare the versions \"{version}\" and \"{minVersion}\"");
        return true;
    }

    /// <summary>The popup stays: there is no way past it.</summary>
    public void OpenForceUpdateView() => m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
        TranslationManager.TranslateRaw("ForceUpdate/Header", Tag),
        TranslationManager.TranslateRaw("ForceUpdate/Message", Tag),
        GoToStore,
        TranslationManager.TranslateRaw("Button/Download", Tag),
        CloseOnAccept: false));

    private void GoToStore()
    {
        if (m_Platform is { AppLink: not "" }) Runtime.Host.OpenUrl(m_Platform.AppLink);
    }
}

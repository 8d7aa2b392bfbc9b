using App.Core.RateUs.Scripts.Signals;
using App.Core.UI.Utility;

namespace App.Core.InfoScreen;

/// Explains a feature when the player first opens it, and whenever he asks.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150, typeof(ProxyWindowFeaturesController))]
public sealed class InfoScreenController : Component, IControlEntity
{
    private const string ScreenKey = "InfoScreen", AlternativeScreenKey = "InfoScreen4";
    private const int MaxStepsOfTheFirst = 3;

    [Inject] private IconController m_IconController = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [FastPopup(ScreenKey, closeOnFadeClick: true)] private InfoScreen m_InfoScreen = null!;
    [FastPopup(AlternativeScreenKey, closeOnFadeClick: true)] private InfoScreen m_AlternativeInfoScreen = null!;
    private InfoScreensDto m_Dto = new();
    private InfoScreenData m_Data = null!;

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<InfoScreenData>();
        if (m_ConfigLoader.LoadConfig<InfoScreensDto>("InfoScreensConfig", out var dto)) m_Dto = dto;
        m_EventManager.Subscribe<ShowInfoScreenSignal, string>(this, ShowInfoScreen);
        m_EventManager.Subscribe<ShowFeatureInfoScreenSignal, string>(this, OnFeatureOpened);
        m_EventManager.Subscribe<BusinessOpenedSignal, string>(this, OnFeatureOpened);
        return OperationStatus.Done;
    }

    private void ShowInfoScreen(string key)
    {
        if (!m_Dto.Descriptions.TryGetValue(key, out var config))
        {
            Log.Error(null, $"InfoScreen config not found ({key})");
            return;
        }
        var isLong = config.Steps.Length > MaxStepsOfTheFirst;
        (isLong ? m_AlternativeInfoScreen : m_InfoScreen).UpdateInterface(config, m_IconController);
        m_WindowsManager.Open(isLong ? AlternativeScreenKey : ScreenKey);
    }

    private void OnFeatureOpened(string key)
    {
        if (m_Data.AddShownTutor(key)) ShowInfoScreen(key);
    }
}

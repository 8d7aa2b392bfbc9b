using App.Core.RateUs.Scripts.Signals;
using App.Core.UI.Utility;

namespace App.Core.InfoScreen;

/// <summary>Explains a feature when the player first opens it, and whenever the player asks.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150, typeof(ProxyWindowFeaturesController))]
public sealed class InfoScreenController : Component, IControlEntity
{
    private const int MaxStepsOfTheFirst = 3;

    [Inject] private IconController m_IconController = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [FastPopup("InfoScreen", closeOnFadeClick: true)] private InfoScreen m_InfoScreen = null!;
    [FastPopup("InfoScreen4", closeOnFadeClick: true)] private InfoScreen m_AlternativeInfoScreen = null!;
    private WindowTurns<InfoScreenDto> m_Screens = null!, m_LongScreens = null!;
    private InfoScreensDto m_Dto = new();
    private InfoScreenData m_Data = null!;

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<InfoScreenData>();
        if (m_ConfigLoader.LoadConfig<InfoScreensDto>("InfoScreensConfig", out var dto)) m_Dto = dto;
        m_Screens = new(m_InfoScreen, config => m_InfoScreen.UpdateInterface(config, m_IconController));
        m_LongScreens = new(m_AlternativeInfoScreen, config => m_AlternativeInfoScreen.UpdateInterface(config, m_IconController));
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
        (config.Steps.Length > MaxStepsOfTheFirst ? m_LongScreens : m_Screens).Open(config);
    }

    private void OnFeatureOpened(string key)
    {
        if (m_Data.AddShownTutor(key)) ShowInfoScreen(key);
    }
}

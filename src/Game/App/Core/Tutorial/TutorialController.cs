using App.Core.CheatPanel.Runtime;
using Common.PlayerCommon;
using Newtonsoft.Json;

namespace App.Core.Tutorial;

/// <summary>Whether the player has seen all hints.</summary>
public interface ITutorialStatus
{
    bool IsCompleted { get; }
}

public sealed class TutorialDto
{
    [JsonProperty("active")] public bool IsActive { get; private set; }
}

/// <summary>Shows new players the way through the first hour, a hint at a time.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 750)]
public sealed class TutorialController : Component, IControlEntity, ITutorialStatus, ICheatTutorial
{
    private const string TutorialDtoKey = "TutorialConfig";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private TutorialSteps m_Content = null!;

    private IReadOnlyList<TutorialStep> m_Steps = [];
    private TutorialData m_Data = null!;
    private bool m_IsActive;

    public bool IsCompleted => m_IsActive && m_Steps.All(step => step.IsComplete || step.CompleteTrigger.IsDone);

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<TutorialData>();
        m_IsActive = m_ConfigLoader.LoadLiveOpsConfig<TutorialDto>(TutorialDtoKey, out var dto) && dto.IsActive;
        if (!m_IsActive) return OperationStatus.Done;
        m_Steps = m_Content.Create();
        LoadSave();
        if (m_Data.WasReset || m_Data.IsNewData && m_PlayerCommonController.IsFirstLaunch) m_Data.IsNewUser = true;
        return OperationStatus.Done;
    }

    private void LoadSave()
    {
        // Groups first: they decide what becomes of their steps.
        foreach (var group in m_Steps.Select(step => step.Group).OfType<TutorialGroupSteps>().Distinct()) group.Data = ProgressOf(m_Data.Groups, group.Key);
        foreach (var step in m_Steps) step.Data = ProgressOf(m_Data.Steps, step.Key);
    }

    public OperationStatus PostInit()
    {
        if (m_IsActive && m_Data.IsNewUser) new TutorialQueue(m_Steps).Start();
        return OperationStatus.Done;
    }

    public void ResetStepsData()
    {
        foreach (var step in m_Data.Steps.Values) step.Reset();
    }

    protected override void OnDestroyed()
    {
        foreach (var step in m_Steps) step.Dispose();
    }

    private static TutorialStepData ProgressOf(StepsDataDictionary saved, string key)
    {
        if (saved.GetValueOrDefault(key) is not { } progress) saved[key] = progress = new TutorialStepData();
        return progress;
    }
}

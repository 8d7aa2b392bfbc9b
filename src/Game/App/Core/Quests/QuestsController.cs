/*
 * Runs the beginner's quests from configuration to reward. Initing brings the configured quests
 * into the saved records, makes a Quest and a panel for each record and subscribes to two signals.
 * CompleteQuestSignal, raised by Quest, leads to a banner, and hiding the banner leads to
 * CheckCompleteAllQuests, which offers the reward popup once nothing is left to do.
 * QuestsGetRewardSignal, raised by the button in the view, leads to GetReward.
 * m_AllQuestsCompleted is the result of the last UpdateCompletion, and both the alert and the
 * reward depend on it.
 */
using System.Collections;
using App.Core.Alerts;
using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.SkipIt;
using App.Core.TopPush;
using App.Core.UI;
using Common.Analytics;
using Common.PlayerCommon;

namespace App.Core.Quests;

/// <summary>The beginner's tasks: a few things worth trying in the first hour, and tickets for all of them together.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 105, typeof(ProxyWindowFeaturesController))]
public sealed class QuestsController : Component, IControlEntity, IClickerAvailableAlertContainer
{
    private const string QuestsDtoKey = "QuestsConfig", QuestsViewKey = "QuestsView", QuestsButtonKey = "QuestsButton", QuestsIconKey = "QuestsIcon";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private SkipItCurrencyController m_SkipItCurrencyController = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IAnalyticsEventsQuests m_AnalyticsEventsQuests = null!;
    [FastPopup(QuestsViewKey, closeOnFadeClick: true, onClosed: nameof(OnPopupClosed))] private QuestsView m_View = null!;

    private QuestsDto m_QuestsDto = new();
    private QuestsData m_Data = new();
    private QuestButton m_QuestsButton = null!;
    private IncomeScreenAwaiterConfig m_RewardPopup = null!;
    private bool m_AllQuestsCompleted;

    /// <summary>The player has, or had, these tasks. While that is so, tickets come from them alone.</summary>
    public bool IsActive { get; private set; }
    public bool RewardReceived => m_Data.RewardReceived;
    /// <summary>The reward waits to be taken.</summary>
    public bool UpdateAvailableAlerts() => IsActive && !RewardReceived && m_AllQuestsCompleted;

    /// <summary>
    /// The button's template is requested ahead of Initing, where SpawnButton instantiates it
    /// synchronously.
    /// </summary>
    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(QuestsButtonKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<QuestsData>();
        if (m_ConfigLoader.LoadLiveOpsConfig<QuestsDto>(QuestsDtoKey, out var dto)) m_QuestsDto = dto;
        // The && binds first: a reset is enough by itself, while a new record counts only on the
        // first launch. Someone who played before this record existed therefore gets no quests.
        // The flag is saved, so later launches need neither condition.
        if (m_Data.WasReset || m_Data.IsNewData && m_PlayerCommonController.IsFirstLaunch) m_Data.IsNewPlayer = true;
        IsActive = m_QuestsDto.IsActive && m_Data.IsNewPlayer;
        // After this return the button and the reward popup stay null and nothing is subscribed.
        // IsActive remains true for a player whose reward was already taken.
        if (!IsActive || RewardReceived) return OperationStatus.Done;

        InitPopup();
        SpawnButton();
        LoadSave();
        CreateQuests();
        m_EventManager.Subscribe<QuestsGetRewardSignal>(this, GetReward);
        m_EventManager.Subscribe<CompleteQuestSignal, QuestInfo>(this, OnCompleteQuest);
        // Quests found complete by Quest.Init raise no signal, so a reward left over from an
        // earlier run is offered from here. It comes last because UpdateCompletion needs the
        // records, the view and the button.
        CheckCompleteAllQuests();
        return OperationStatus.Done;
    }

    private void InitPopup()
    {
        m_View.Init(m_QuestsDto.Reward);
        m_RewardPopup = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.QuestsPopup, QuestsViewKey, showOnlyOnIncomeScreen: false, UpdateCompletion);
    }

    private void SpawnButton()
    {
        m_QuestsButton = m_AssetLoader.InstantiateSync<QuestButton>(QuestsButtonKey, m_ClickerController.QuestsButtonParent)!;
        m_QuestsButton.Init(OpenView);
    }

    private void LoadSave()
    {
        foreach (var quest in m_QuestsDto.Quests)
        {
            // A missing or null record is replaced by an empty one. Follow then copies the text,
            // type and target but leaves the value, so progress survives a changed configuration.
            if (m_Data.Quests.GetValueOrDefault(quest.Id) is not { } info) m_Data.Quests[quest.Id] = info = new QuestInfo();
            info.Follow(quest);
        }
    }

    private void CreateQuests()
    {
        foreach (var info in m_Data.Quests.Values) new Quest(info, m_View.CreatePanel(), m_EventManager).Init();
    }

    private void OnCompleteQuest(QuestInfo quest)
    {
        // The text is made now, not when the banner appears: if two of five quests are complete at
        // this moment, the banner says so even when others are finished during the wait.
        StartTask(Announce(new TopPushPanelConfig(
            TranslationManager.Format("tutor/quantity", QuestsConstants.LocalizationKey,
                m_Data.Quests.Values.Count(info => info.IsComplete),
                m_Data.Quests.Count),
            TranslationManager.Format(quest.Description, QuestsConstants.LocalizationKey, quest.TargetValue),
            AssetCatalog.Picture(QuestsIconKey), OpenView, HideCallback: CheckCompleteAllQuests).SetDescriptionColor(Look.Green)));
        m_AnalyticsEventsQuests.SendCompleteQuest(quest.Type);
    }

    /// <summary>What the player did is seen first, and so are the gifts that it may have brought.</summary>
    private IEnumerator Announce(TopPushPanelConfig banner)
    {
        yield return Wait.Seconds(Celebration.SecondsToWatch);
        // Another popup may open during the pause after one has closed, so the check is repeated
        // until a pause ends with none open.
        while (m_ClickerController.IncomeScreenAwaitersManager.IsPopupOpen)
        {
            yield return Wait.While(() => m_ClickerController.IncomeScreenAwaitersManager.IsPopupOpen);
            yield return Wait.Seconds(Celebration.SecondsToWatch);
        }
        m_EventManager.TriggerEvent<ShowTopPushPanelSignal, TopPushPanelConfig>(banner);
    }

    private bool AreAllCompleted => m_Data.Quests.Values.All(quest => quest.IsComplete);

    private void UpdateCompletion()
    {
        // The old result is kept so that the signal goes out only on a change, while the view and
        // the button are refreshed on each call.
        var wereCompleted = m_AllQuestsCompleted;
        m_AllQuestsCompleted = AreAllCompleted;
        m_View.UpdateInterface(m_AllQuestsCompleted);
        m_QuestsButton.SetAvailableAlertStatus(m_AllQuestsCompleted);
        if (m_AllQuestsCompleted != wereCompleted) m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
    }

    /// <summary>The last one is followed by the reward, as soon as that disturbs nobody.</summary>
    private void CheckCompleteAllQuests()
    {
        // The player can open the window and take the reward before the last banner hides and
        // calls this, so there may be nothing left to offer.
        if (RewardReceived) return;
        UpdateCompletion();
        if (m_AllQuestsCompleted) m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_RewardPopup);
    }

    private void OpenView()
    {
        if (RewardReceived) return;
        m_View.Open(UpdateCompletion);
    }

    /// <summary>
    /// Uses the same key as m_RewardPopup, by which the manager is told which popup has closed.
    /// </summary>
    private void OnPopupClosed() => m_ClickerController.IncomeScreenAwaitersManager.OnAwaiterClose(QuestsViewKey);

    private void GetReward()
    {
        // A repeated click ends here, as does a signal that arrives before UpdateCompletion has
        // found all quests complete.
        if (RewardReceived || !m_AllQuestsCompleted) return;
        // Set before the tickets are added and the signals raised, so whoever asks
        // UpdateAvailableAlerts in answer already gets false.
        m_Data.RewardReceived = true;
        // The popup may be waiting in the queue once more.
        m_RewardPopup.SetFeatureStatus(false);
        m_SkipItCurrencyController.Add(m_QuestsDto.Reward, SkipItType.Free);
        m_View.Celebrate();
        m_View.SetAvailableAlertStatus(false);
        m_View.Close();
        m_QuestsButton.Node.SetActive(false);
        m_EventManager.TriggerEvent<CompleteAllQuestsSignal>();
        m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
        m_AnalyticsEventsQuests.SendGetReward();
    }
}

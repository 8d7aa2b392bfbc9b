using App.Core.Alerts;
using App.Core.CheatPanel.Runtime.ReferralSystem;
using App.Core.CheatPanel.Runtime.UserId;
using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Items;
using App.Core.RewardSystem;
using App.Core.RewardSystem.Convertors;
using App.Core.UI;
using App.Core.UI.Windows.InfoPopup;
using Common.Analytics;
using Common.Platform;
using Common.ReferralSystem;
using Common.SupportMail;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers.Referral;

/// Rewards the player for friends who come with his code.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 51)]
public sealed class ReferralOfferController : Component, IControlEntity, ICooldownOfferController, IOfferItemController, IReferralOfferStatus, IProfileAvailableAlertContainer, IReferralOfferCheatFacade
{
    private const string PopupKey = "ReferralProgressPopup", Texts = "referral_localization";
    private const long SecondsOfDay = 86_400;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IUserIdController m_UserIdController = null!;
    [Inject] private IAnalyticsEventsCommon m_Analytics = null!;
    [Inject] private ReferralController m_ReferralController = null!;
    [Inject] private ReferralCodeEnterPopupController m_CodeEnterPopupController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private RewardResolver m_RewardResolver = null!;
    [Inject] private SkipItRewardConvertor m_TicketConvertor = null!;
    [Inject] private ITransportManager m_TransportManager = null!;
    [Inject] private ITransportLoadStatus m_TransportLoadStatus = null!;
    [FastWindow(PopupKey, onClosed: nameof(OnProgressPopupClosed))] private ReferralProgressPopupView m_ProgressPopup = null!;
    [FastPopup("InviteReferralPopup", closeOnFadeClick: true)] private InviteReferralPopupView m_InvitePopup = null!;

    private ReferralOfferData m_Data = null!;
    private OfferDto m_OfferDto = null!;
    private ReferralOfferDto m_Dto = null!;
    private ITriggerController m_Triggers = null!;
    private IncomeScreenAwaiterConfig m_Awaiter = null!;
    private ItemConfig? m_Item;
    private string m_Code = "";
    private bool m_IsInitialized;

    // ---- what others ask

    public bool IsEnabled => m_IsInitialized && m_Code != "";
    public bool IsAlreadyReferral => m_ReferralController.IsAlreadyReferral();
    public bool AvailableAlertActive { get; private set; }
    public int GetAvailableAlertCount() => AvailableAlertActive ? 1 : 0;
    private bool IsRewardReady => !m_Data.AreRewardsReceived && m_Data.SuccessfulInvites >= m_Dto.InvitesGoal;

    // ---- what the offer system asks

    public bool IsActivated { get; private set; }
    public string OfferKey => "referral_offer";
    public string Key() => OfferKey;
    public string GetDataName() => nameof(ReferralOfferData);
    public int GetStatus() => m_Data.Status;
    public void SetStatus(int status) => m_Data.Status = status;
    public bool IsInitialized() => m_IsInitialized;
    public long GetCooldown() => m_OfferDto.Cooldown > 0 ? m_OfferDto.Cooldown : SecondsOfDay;
    public long GetCooldownEnd() => m_Data.PopupCooldownEndDate;
    public void SetCooldown(long value) => m_Data.PopupCooldownEndDate = value;

    public void PreInitialize(IData data, OfferDto dto, ITriggerController triggerController)
    {
        (m_Data, m_OfferDto, m_Triggers) = ((ReferralOfferData)data, dto, triggerController);
        if (!dto.IsEnabled || !m_ConfigLoader.LoadLiveOpsConfig("ReferralOfferConfig", out ReferralOfferDto? config)) return;
        m_Dto = config;
        var rewards = dto.Rewards ?? [];
        if (m_TicketConvertor.GetReward(rewards) is not { IsExist: true, Object: var tickets }) return;
        m_Item = new TransportRewardConvertor(m_TransportManager).GetReward(rewards).Object;

        if (m_DataManager.GetData<FakeUserIdData>().FakeUserId is { Length: > 0 } fakeId) m_Data.FirstRequestUserId = fakeId;
        else if (m_Data.FirstRequestUserId == "") m_Data.FirstRequestUserId = m_UserIdController.GetUserId();
        if (m_Data is { AreRewardsReceived: true, AfterDataReset: true })
        {
            m_Data.AfterDataReset = false;
            m_RewardResolver.Collect(rewards, collectOnlyRestorable: true);
        }
        m_ProgressPopup.Init(m_Item?.LocalizedItemName ?? "", tickets, m_Dto.InvitesGoal, OpenInvitePopup, GetRewards);
        m_ProgressPopup.SetItemIcon(m_Item?.Data.ItemSprite);
        m_InvitePopup.Init(() => Copy(m_Dto.Deeplink == "" ? m_Code : m_Dto.Deeplink.Replace("{0}", m_Code)), () => Copy(m_Code));
        m_Awaiter = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.ReferralOfferPopup, PopupKey, showOnlyOnIncomeScreen: true, ShowProgress, () => m_Data.OfferShowedOnCooldownEndDate = true);
        m_IsInitialized = true;
        UpdateBadge();
        m_EventManager.Subscribe<ReferralPopupOpenSignal>(this, OnProfileButton);
        m_CodeEnterPopupController.Init(m_Dto, m_Data);
        AskServer();
    }

    /// Nothing is bought here.
    public void Initialize(Action<string, Action> buyAction) { }

    public void Activate()
    {
        IsActivated = true;
        if (!m_Data.OfferShowedOnCooldownEndDate) ShowSoon();
    }

    public void Deactivate()
    {
        IsActivated = false;
        m_Awaiter.SetFeatureStatus(false);
        m_Data.OfferShowedOnCooldownEndDate = true;
    }

    public void OnCooldownComplete() => ShowSoon();

    // ---- friends

    private void AskServer()
    {
        var user = m_Data.FirstRequestUserId;
        m_ReferralController.GetCode(AppInfo.Identifier, user, user, (isKnown, code) =>
        {
            m_Code = isKnown ? code : "";
            m_EventManager.TriggerEvent<UpdateProfileAvailableAlertSignal>();
        });
        m_ReferralController.GetReferrals(AppInfo.Identifier, user, (answer, friends) =>
        {
            if (answer.IsSuccess) OnFriends(friends!.Count);
        });
    }

    private void OnFriends(int count)
    {
        m_Data.SuccessfulInvites = Math.Max(m_Data.SuccessfulInvites, count);
        if (IsRewardReady)
        {
            m_Triggers.AddTriggerAndProduceUpdateEvent("referral_offer_goal_reached");
            m_Analytics.SendGetReferralReward();
        }
        UpdateBadge();
        if (m_ProgressPopup.Node.ActiveInHierarchy) ShowProgress();
    }

    /// The reward waits, or more friends have come than the player has seen.
    private void UpdateBadge()
    {
        var isOn = IsRewardReady || !m_Data.AreRewardsReceived && m_Data.SuccessfulInvites > 0 && !m_Data.AlertStepsCompleted.Contains(m_Data.SuccessfulInvites);
        if (AvailableAlertActive == isOn) return;
        AvailableAlertActive = isOn;
        m_EventManager.TriggerEvent<UpdateProfileAvailableAlertSignal>();
    }

    public void FakeSuccessfulInvitation() => OnFriends(m_Data.SuccessfulInvites + 1);
    public void FakeReachGoal() => OnFriends(m_Dto.InvitesGoal);

    // ---- windows

    private bool IsItemLoaded => m_Item == null || m_TransportLoadStatus.IsGroupLoaded(m_Item.GroupName);

    /// As soon as it disturbs nobody, and its picture is there.
    private void ShowSoon()
    {
        if (m_Data.AreRewardsReceived || m_ProgressPopup.Node.ActiveInHierarchy) return;
        m_Data.OfferShowedOnCooldownEndDate = false;
        if (IsItemLoaded) m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
    }

    private void OnProfileButton()
    {
        if (m_Data.AreRewardsReceived)
        {
            OpenInvitePopup();
            return;
        }
        if (!IsItemLoaded)
        {
            LoadingPopupConverter.OpenLoadingPopup(m_EventManager, m_Item!.LocalizedItemName);
            return;
        }
        m_ProgressPopup.Open(ShowProgress);
        if (!m_Data.AlertStepsCompleted.Contains(m_Data.SuccessfulInvites)) m_Data.AlertStepsCompleted.Add(m_Data.SuccessfulInvites);
        UpdateBadge();
    }

    private void ShowProgress() => m_ProgressPopup.SetGoalProgress(m_Data.SuccessfulInvites, IsRewardReady);
    private void OpenInvitePopup() => m_InvitePopup.Open(() => m_InvitePopup.SetReferralCode(m_Code));
    private void OnProgressPopupClosed() => m_ClickerController.IncomeScreenAwaitersManager.OnAwaiterClose(PopupKey);

    private void Copy(string text)
    {
        if (m_Code != "") Runtime.Host.Clipboard = text;
        else Log.Error(null, $"{nameof(ReferralOfferController)}: can't share code or link.");
    }

    private void GetRewards()
    {
        if (!IsRewardReady) return;
        m_Data.AreRewardsReceived = m_Data.OfferShowedOnCooldownEndDate = true;
        m_Data.AfterDataReset = false;
        m_Data.Status = OfferStatus.Wasted;
        m_RewardResolver.Collect(m_OfferDto.Rewards!);
        Celebration.LargeWithTickets(m_ProgressPopup.Node);
        m_ProgressPopup.Close();
        UpdateBadge();
        m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
            TranslationManager.TranslateRaw("Referral/reward", Texts), TranslationManager.TranslateRaw("Referral/success", Texts)));
    }

    // ---- the reward among the other things

    public bool ConfigureItem(ItemConfig item) => false;

    public void OnItemGroupLoaded(string itemType, string itemGroup)
    {
        if (!m_IsInitialized || m_Item?.GroupName != itemGroup) return;
        m_ProgressPopup.SetItemIcon(m_Item.Data.ItemSprite);
        if (IsActivated && !m_Data.OfferShowedOnCooldownEndDate) ShowSoon();
    }
}

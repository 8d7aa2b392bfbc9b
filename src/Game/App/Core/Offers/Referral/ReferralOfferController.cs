using App.Core.Alerts;
using App.Core.CheatPanel.Runtime.ReferralSystem;
using App.Core.CheatPanel.Runtime.UserId;
using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.RewardSystem;
using App.Core.UI;
using App.Core.UI.Windows.InfoPopup;
using Common.Analytics;
using Common.Platform;
using Common.ReferralSystem;
using Common.SupportMail;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers.Referral;

/// <summary>Rewards the player for friends who come with the player's code.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 51, typeof(ProxyWindowFeaturesController))]
public sealed class ReferralOfferController
    : Component, IControlEntity, ICooldownOfferController, IReferralOfferStatus, IProfileAvailableAlertContainer, IReferralOfferCheatFacade
{
    private const string OfferKey = "referral_offer", PopupKey = "ReferralProgressPopup", Texts = "referral_localization";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IUserIdController m_UserIdController = null!;
    [Inject] private IAnalyticsEventsCommon m_Analytics = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    [Inject] private ReferralController m_ReferralController = null!;
    [Inject] private ReferralCodeEnterPopupController m_CodeEnterPopupController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private RewardResolver m_RewardResolver = null!;
    [FastWindow(PopupKey, isRemainVisibleOverlaid: true, onClosed: nameof(OnProgressPopupClosed))] private ReferralProgressPopupView m_ProgressPopup = null!;
    [FastPopup("InviteReferralPopup", closeOnFadeClick: true)] private InviteReferralPopupView m_InvitePopup = null!;
    [FastPopup("RewardInviteReferralPopup", closeOnFadeClick: true)] private RewardInviteReferralPopupView m_RewardInvitePopup = null!;

    private ReferralOfferData m_Data = null!;
    private ReferralOfferDto m_Dto = null!;
    /// <summary>The offer; none while invitations are switched off.</summary>
    private Offer? m_Offer;
    private OfferGoods m_Goods = null!;
    private IncomeScreenAwaiterConfig? m_Awaiter;
    private string m_Code = "";

    // ---- what others ask

    public bool IsEnabled => m_Offer != null && m_Code != "";
    public bool IsAlreadyReferral => m_ReferralController.IsAlreadyReferral();
    public bool AvailableAlertActive { get; private set; }
    public int GetAvailableAlertCount() => AvailableAlertActive ? 1 : 0;
    private bool IsRewardReady => !m_Data.AreRewardsReceived && m_Data.SuccessfulInvites >= m_Dto.InvitesGoal;

    // ---- what the offer system asks

    public string? GetDataName(string offerKey) => offerKey == OfferKey ? nameof(ReferralOfferData) : null;

    /// <summary>Friends count from the first day, long before the player is reminded of them.</summary>
    public void PreInitialize(Offer offer)
    {
        if (!offer.Dto.IsEnabled) return;
        if (!m_ConfigLoader.LoadLiveOpsConfig<ReferralOfferDto>("ReferralOfferConfig", out var dto, dto => dto.InvitesGoal > 0)) return;
        (m_Offer, m_Dto, m_Data, m_Goods) = (offer, dto, (ReferralOfferData)offer.Data, m_OfferSystem.GoodsOf(offer));

        if (m_DataManager.GetData<FakeUserIdData>().FakeUserId is { Length: > 0 } fakeId) m_Data.FirstRequestUserId = fakeId;
        else if (m_Data.FirstRequestUserId == "") m_Data.FirstRequestUserId = m_UserIdController.GetUserId();
        m_CodeEnterPopupController.Init(dto, m_Data);
        m_Goods.ConfigureItems();
        m_Goods.ConfigureRewards(OpenProgressPopup);
        if (m_Data is { AreRewardsReceived: true, AfterDataReset: true })
        {
            m_RewardResolver.Restore(offer.Dto.Rewards!);
            m_Goods.HideUI();
        }
        m_Data.AfterDataReset = false;
        m_ProgressPopup.Init(m_Goods.Items.FirstOrDefault()?.LocalizedItemName ?? "", m_Goods.Tickets, dto.InvitesGoal, OpenInvitePopup, GetRewards);
        m_InvitePopup.Init(ShareCode, CopyCode);
        m_RewardInvitePopup.Init(ShareCode, CopyCode);
        UpdateBadge();
        m_EventManager.Subscribe<ReferralPopupOpenSignal>(this, OnProfileButton);
        AskServer(m_Data.FirstRequestUserId);
    }

    public void Activate(Offer offer)
    {
        // A showing that found no moment before comes at once.
        if (m_Offer != null && !m_Data.OfferShowedOnCooldownEndDate) m_Data.PopupCooldownEndDate = 0;
    }

    public void Deactivate(Offer offer)
    {
        if (m_Offer == null) return;
        m_Awaiter?.SetFeatureStatus(false);
        m_Data.OfferShowedOnCooldownEndDate = true;
    }

    /// <summary>A day at least: without any pause the window would come each second.</summary>
    public long GetCooldown(Offer offer) => offer.Dto.Cooldown > 0 ? offer.Dto.Cooldown : TimeSpan.SecondsPerDay;

    public bool OnCooldownComplete(Offer offer)
    {
        // Who has the gift is not promised it again when he starts over.
        if (m_Offer == null || m_Data.AreRewardsReceived || m_ProgressPopup.IsActive) return true;
        m_Data.OfferShowedOnCooldownEndDate = false;
        if (!m_Goods.IsLoaded) return false;
        m_Awaiter ??= new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.ReferralOfferPopup, PopupKey, showOnlyOnIncomeScreen: true,
            ConfigureProgressPopup, () => m_Data.OfferShowedOnCooldownEndDate = true);
        m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
        return true;
    }

    // ---- friends

    private void AskServer(string user)
    {
        m_ReferralController.GetCode(AppInfo.Identifier, user, user, OnCodeReceived);
        m_ReferralController.GetReferrals(AppInfo.Identifier, user, UpdateSuccessfulInvitesInfo);
    }

    private void OnCodeReceived(bool isKnown, string code)
    {
        m_Code = isKnown ? code : "";
        m_EventManager.TriggerEvent<UpdateProfileAvailableAlertSignal>();
    }

    private void UpdateSuccessfulInvitesInfo(ReferralInfo answer, List<int>? friends)
    {
        if (answer.IsSuccess) OnFriends(friends!.Count);
    }

    private void OnFriends(int count)
    {
        m_Data.SuccessfulInvites = Math.Max(m_Data.SuccessfulInvites, count);
        if (IsRewardReady)
        {
            m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>("referral_offer_goal_reached");
            m_Analytics.SendGetReferralReward();
        }
        UpdateBadge();
        if (m_ProgressPopup.IsActive) ConfigureProgressPopup();
    }

    /// <summary>The reward waits, or more friends have come than the player has seen.</summary>
    private void UpdateBadge()
    {
        var isOn = IsRewardReady
            || !m_Data.AreRewardsReceived && m_Data.SuccessfulInvites > 0 && !m_Data.AlertStepsCompleted.Contains(m_Data.SuccessfulInvites);
        if (AvailableAlertActive == isOn) return;
        AvailableAlertActive = isOn;
        m_EventManager.TriggerEvent<UpdateProfileAvailableAlertSignal>();
    }

    public void FakeSuccessfulInvitation()
    {
        if (m_Offer != null) OnFriends(m_Data.SuccessfulInvites + 1);
    }

    public void FakeReachGoal()
    {
        if (m_Offer != null) OnFriends(m_Dto.InvitesGoal);
    }

    // ---- windows

    private void OnProfileButton()
    {
        if (m_Data.AreRewardsReceived)
        {
            m_RewardInvitePopup.Open(() => m_RewardInvitePopup.Show(m_Code, Gift));
            return;
        }
        OpenProgressPopup();
        if (!m_Data.AlertStepsCompleted.Contains(m_Data.SuccessfulInvites)) m_Data.AlertStepsCompleted.Add(m_Data.SuccessfulInvites);
        UpdateBadge();
    }

    private void OpenProgressPopup()
    {
        if (m_Goods.IsLoaded) m_ProgressPopup.Open(ConfigureProgressPopup);
        else LoadingPopupConverter.OpenLoadingPopup(m_EventManager, m_Goods.Items[0].LocalizedItemName);
    }

    private void OnProgressPopupClosed() => m_ClickerController.IncomeScreenAwaitersManager.OnAwaiterClose(PopupKey);

    private Sprite? Gift => m_Goods.Items.FirstOrDefault()?.Data.ItemSprite;

    private void ConfigureProgressPopup()
    {
        m_ProgressPopup.SetItemIcon(Gift);
        m_ProgressPopup.SetGoalProgress(m_Data.SuccessfulInvites);
        m_ProgressPopup.SetPopupState(IsRewardReady);
    }

    private void OpenInvitePopup() => m_InvitePopup.Open(() => m_InvitePopup.SetReferralCode(m_Code));

    /// <summary>A desktop has no share sheet: the invitation lies in the clipboard.</summary>
    private void ShareCode() => Copy(m_Dto.Deeplink == "" ? m_Code : m_Dto.Deeplink.Replace("{0}", m_Code));
    private void CopyCode() => Copy(m_Code);

    private void Copy(string text)
    {
        if (m_Code != "") Runtime.Host.Clipboard = text;
        else Log.Error(null, $"{nameof(ReferralOfferController)}: can't share code or link.");
    }

    private void GetRewards()
    {
        if (!IsRewardReady) return;
        Deactivate(m_Offer!);
        m_ProgressPopup.Close();
        (m_Data.Status, m_Data.AreRewardsReceived) = (OfferStatus.Wasted, true);
        m_RewardResolver.Collect(m_Offer!.Dto.Rewards!);
        m_Goods.HideUI();
        Celebration.LargeWithTickets(m_ProgressPopup.Node);
        UpdateBadge();
        m_DataManager.SaveByExit();
        m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
            TranslationManager.TranslateRaw("purchase_success_title", "shop"), TranslationManager.TranslateRaw("Referral/success", Texts)));
    }
}

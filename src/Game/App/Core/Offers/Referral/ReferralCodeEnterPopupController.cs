using System.Collections;
using App.Core.Clicker.Controller;
using App.Core.Deeplink;
using App.Core.Settings;
using App.Core.Shop;
using App.Core.Tutorial;
using App.Core.UI.Windows.InfoPopup;
using App.Core.UI.Windows.InputPopup;
using Common.Internet;
using Common.Platform;
using Common.ReferralSystem;

namespace App.Core.Offers.Referral;

/// <summary>Registers the player with a friend's code: with a typed one, or with the one in the link that opened the game.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class ReferralCodeEnterPopupController : Component
{
    private const string Texts = "referral_localization", DeeplinkCodeTag = "referral_code";
    private const int Tries = 3;
    private const double SecondsBetweenTries = 10, SecondsToGetReady = 90;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private ITutorialStatus m_TutorialStatus = null!;
    [Inject] private ReferralController m_ReferralController = null!;
    [Inject] private ShopNoConnectionController m_NoConnectionController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private DeeplinkController m_DeeplinkController = null!;

    private ReferralOfferDto m_Dto = null!;
    private ReferralCodeCooldownController m_Limiter = null!;
    private string m_UserId = "";

    public void Init(ReferralOfferDto dto, ReferralOfferData data)
    {
        (m_Dto, m_Limiter, m_UserId) = (dto, new ReferralCodeCooldownController(dto, data), data.FirstRequestUserId);
        m_EventManager.Subscribe<OpenReferralCodeEnterPopupSignal>(this, TryOpenEnterCodePopup);
        m_EventManager.Subscribe<DeeplinkOpenedSignal>(this, DeeplinkCheck);
        DeeplinkCheck();
    }

    // ---- a code that is typed

    private void TryOpenEnterCodePopup()
    {
        if (m_Limiter.GetLockedState()) ShowCooldownPopup();
        else m_EventManager.TriggerEvent<OpenInputPopupSignal, InputPopupConfig>(new InputPopupConfig(
            TextFieldKind.LettersAndDigits, null, T("Referral"), T("Referral/info6"), T("Referral/head"), OnReferralCodeEntered, m_Dto.CodeCharactersLimit,
            T("Referral/Confirm"), null, T("Referral/cancel"), AutoOpenKeyboard: true, CustomInputValidator: nameof(LowercaseAlphanumericLatinValidator)));
    }

    private void OnReferralCodeEntered(string code)
    {
        if (NoInternetController.NoInternet) m_NoConnectionController.ShowNoInternetWindow();
        else if (!m_Limiter.TryRegisterAttempt()) ShowCooldownPopup();
        else Send(code, OnReferralCodeSend);
    }

    private void Send(string code, Action<ReferralInfo>? onAnswer) => m_ReferralController.SetReferral(AppInfo.Identifier, m_UserId, m_UserId, code, onAnswer);

    private void OnReferralCodeSend(ReferralInfo answer)
    {
        if (answer.IsSuccess && !m_ReferralController.IsAlreadyReferral())
        {
            Log.Info(null, $"{nameof(ReferralCodeEnterPopupController)} referral code sent");
            m_Limiter.Reset();
            ShowSuccess();
        }
        else Show(
            TranslationManager.TranslateRaw("purchase_fail_title", "shop"),
            $"{T("Referral")}: {TranslationManager.TranslateRaw("connection_interrupted/went_wrong", "shop")}");
    }

    private void ShowSuccess() => Show(
        TranslationManager.TranslateRaw("purchase_success_title", "shop"), T("Referral/code_send_success"), m_EventManager.TriggerEvent<UpdateSettingsWindowSignal>);
    private void ShowCooldownPopup() => Show(T("Referral/error"), TranslationManager.Format("Referral/error_info", Texts, (m_Limiter.CalculateRemainingLockout() + 59) / 60));

    private void Show(string title, string text, Action? onAccept = null) =>
        m_EventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(title, text, onAccept));

    private static string T(string key) => TranslationManager.TranslateRaw(key, Texts);

    // ---- a code that came with a link

    private void DeeplinkCheck()
    {
        if (m_DeeplinkController.GetDeeplink() is { IsExist: true, Object: var link }
            && !m_ReferralController.IsAlreadyReferral()
            && CodeIn(link) is { } code
            && m_ReferralController.SetDeeplinkCode(code))
            StartTask(Register(code));
    }

    internal static string? CodeIn(string link) =>
        Uri.TryCreate(link, UriKind.Absolute, out var address)
            ? address.Query.TrimStart('?').Split('&')
                .Select(part => part.Split('='))
                .Where(part => part is [DeeplinkCodeTag, { Length: > 0 }])
                .Select(part => Uri.UnescapeDataString(part[1]))
                .FirstOrDefault()
            : null;

    /// <summary>A success is told as soon as nothing else is going on; failures are only logged.</summary>
    private IEnumerator Register(string code)
    {
        for (var attempt = 1; attempt <= Tries; attempt++)
        {
            Log.Info(null, $"{nameof(ReferralOfferController)}: deeplink registration try: {attempt}");
            if (m_Limiter.TryRegisterAttempt()) Send(code, null);
            foreach (var isReady in new[]
            {
                m_WindowsManager.IsReady,
                () => m_TutorialStatus.IsCompleted,
                () => m_ClickerController.IncomeScreenAwaitersManager.IsReady,
                () => m_WindowsManager.WindowsInStackCount == 0
            })
            {
                var end = Runtime.RealSinceStart + SecondsToGetReady;
                yield return Wait.Until(() => isReady() || Runtime.RealSinceStart > end);
            }
            if (m_ReferralController.IsAlreadyReferral())
            {
                Log.Info(null, $"{nameof(ReferralOfferController)}: deeplink code registration succeed!");
                m_Limiter.Reset();
                ShowSuccess();
                yield break;
            }
            yield return Wait.Seconds(SecondsBetweenTries);
        }
        Log.Error(null, $"{nameof(ReferralCodeEnterPopupController)}: deeplink code registration failed!");
    }
}

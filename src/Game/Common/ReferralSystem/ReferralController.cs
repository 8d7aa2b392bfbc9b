using System.Collections;
using Common.PelmoWebRequestSystem;
using Common.ReferralSystem.Data;

namespace Common.ReferralSystem;

public interface IReferralControllerCheatFacade
{
    void ResetData();
}

/// <summary>Talks to the referral server: the player's own code, the one he was invited with, and whom he invited.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0)]
public sealed class ReferralController : Component, IControlEntity, IReferralControllerCheatFacade
{
    private const int m_Timeout = 5;

    [Inject] private PelmoWebRequestController m_PelmoWebRequestController = null!;
    [Inject] private IDataManager m_DataManager = null!;
    private ReferralData m_ReferralData = null!;

    public int ReferralsCount => m_ReferralData.Referrals.Count;

    public OperationStatus Initing()
    {
        m_ReferralData = m_DataManager.GetData<ReferralData>();
        return OperationStatus.Done;
    }

    /// <summary>True once the registration is over; still false inside its own callback.</summary>
    public bool IsAlreadyReferral() => m_ReferralData.ReferralByCode != "";

    public bool SetDeeplinkCode(string deeplinkCode)
    {
        if (IsAlreadyReferral() || m_ReferralData.ReferralByDeeplinkCode != "" || string.IsNullOrEmpty(deeplinkCode))
        {
            Log.Error(null, "ReferralController: can't set deeplink code");
            return false;
        }
        m_ReferralData.ReferralByDeeplinkCode = deeplinkCode;
        return true;
    }

    /// <summary>The player's own code, asked for once.</summary>
    public void GetCode(string bundle, string deviceId, string userId, Action<bool, string>? onComplete)
    {
        if (m_ReferralData.Code != "")
        {
            onComplete?.Invoke(true, m_ReferralData.Code);
            return;
        }
        Post("/api/referrers", new ReferralBody(bundle, deviceId, userId), answer =>
        {
            // Two requests may run at once, and one of them may fail.
            if (!string.IsNullOrEmpty(answer?.Data)) m_ReferralData.Code = answer.Data;
            onComplete?.Invoke(m_ReferralData.Code != "", m_ReferralData.Code);
        });
    }

    /// <summary>Registers the player with the code of the friend who invited him.</summary>
    public void SetReferral(string bundle, string deviceId, string userId, string code, Action<ReferralInfo>? onComplete)
    {
        if (IsAlreadyReferral())
        {
            Log.Error(null, "[ReferralController] you have already used one code");
            onComplete?.Invoke(ReferralInfo.Failed(ResponseConstants.AlreadyUsedCode));
            return;
        }
        Post("/api/referred-users", new ReferralBody(bundle, deviceId, userId, code), answer =>
        {
            if (answer == null) onComplete?.Invoke(ReferralInfo.Failed(ResponseConstants.ServerError));
            else if (answer.Status == 2) onComplete?.Invoke(ReferralInfo.Failed(ResponseConstants.InvalidCode));
            else if (answer.Status == 0)
            {
                // In this order: the callback shows its message only to a player who is no referral yet.
                onComplete?.Invoke(ReferralInfo.Success);
                m_ReferralData.ReferralByCode = code;
            }
        });
    }

    public void GetReferrals(string bundle, string userId, Action<ReferralInfo, List<int>?>? onComplete) =>
        StartTask(UpdateReferrals(bundle, userId, isKnown =>
            onComplete?.Invoke(
                isKnown ? ReferralInfo.Success : ReferralInfo.Failed(ResponseConstants.ServerError),
                isKnown ? m_ReferralData.Referrals : null)));

    /// <summary>Gives three of the invited back to the server, for a reward.</summary>
    public void TryConsumeWithCallback(string bundle, string userId, Action<ReferralInfo>? onComplete) =>
        StartTask(UpdateReferrals(bundle, userId, isKnown =>
        {
            if (!isKnown) onComplete?.Invoke(ReferralInfo.Failed(ResponseConstants.ServerError));
            else if (ReferralsCount < BaseSettings.ReferralsToConsume) onComplete?.Invoke(ReferralInfo.Failed(ResponseConstants.NotEnoughReferrals));
            else
                Post("/api/referred-users/consume", new ConsumeBody(bundle, userId, [.. m_ReferralData.Referrals.Take(BaseSettings.ReferralsToConsume)]), answer =>
                    onComplete?.Invoke(answer switch
                    {
                        null => ReferralInfo.Failed(ResponseConstants.ServerError),
                        { Status: 0 } => ReferralInfo.Success,
                        _ => ReferralInfo.Failed(ResponseConstants.TryConsumeFailed),
                    }));
        }));

    public Future<PelmoResponse<ReferralsArrayDto>> GetReferralsFuture(string bundle, string userId) =>
        m_PelmoWebRequestController.Get<ReferralsArrayDto>(
            Params($"/api/referrers/{Uri.EscapeDataString(bundle)}/{Uri.EscapeDataString(userId)}/referrals", null));

    public void ResetData() => m_ReferralData.WhenCreateNewData();

    private IEnumerator UpdateReferrals(string bundle, string userId, Action<bool> onComplete)
    {
        int[]? referrals = null;
        if (IsUsed)
        {
            var future = GetReferralsFuture(bundle, userId);
            yield return future;
            referrals = Check(future.GetResult())?.Data;
        }
        if (referrals != null) m_ReferralData.Referrals = [.. referrals];
        onComplete(referrals != null);
    }

    private void Post(string path, object body, Action<ReferralDto?> onComplete)
    {
        StartTask(Routine());
        IEnumerator Routine()
        {
            ReferralDto? answer = null;
            if (IsUsed)
            {
                var future = m_PelmoWebRequestController.Post<ReferralDto>(Params(path, body));
                yield return future;
                answer = Check(future.GetResult());
            }
            onComplete(answer);
        }
    }

    private static bool IsUsed => BaseSettings.Url != "";
    private static RequestParams Params(string path, object? body) => new(BaseSettings.Url + path, body, m_Timeout, 0);

    private static T? Check<T>(PelmoResponse<T> answer) where T : class
    {
        if (answer.Success && answer.Dto != null) return answer.Dto;
        Log.Error(null, "[ReferralController] error in request to server");
        return null;
    }
}

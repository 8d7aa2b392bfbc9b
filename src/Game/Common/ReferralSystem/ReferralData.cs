using Newtonsoft.Json;

namespace Common.ReferralSystem.Data;

/// What the player's invitations came to.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ReferralData : IData
{
    private List<int>? m_Referrals = [];
    private string? m_Code = "";
    private string? m_ReferralByCode = "";
    private string? m_ReferralByDeeplinkCode = "";

    /// Who registered with the player's code, as the server said last.
    public List<int> Referrals { get => m_Referrals ??= []; set => m_Referrals = value; }
    /// The player's own code.
    public string Code { get => m_Code ?? ""; set => m_Code = value; }
    /// The code with which the player registered himself.
    public string ReferralByCode { get => m_ReferralByCode ?? ""; set => m_ReferralByCode = value; }
    /// Came with a link and waits to be registered.
    public string ReferralByDeeplinkCode { get => m_ReferralByDeeplinkCode ?? ""; set => m_ReferralByDeeplinkCode = value; }

    public string Name() => nameof(ReferralData);

    public void WhenCreateNewData()
    {
        m_Referrals = [];
        m_Code = m_ReferralByCode = m_ReferralByDeeplinkCode = "";
    }

    public void BeforeSerialize() { }
}

using Newtonsoft.Json;

namespace Common.ReferralSystem.Data;

/// What the player's invitations came to.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ReferralData : IData
{
    /// Who registered with the player's code, as the server said last.
    public List<int> Referrals { get; set; } = [];
    /// The player's own code.
    public string Code { get; set; } = "";
    /// The code with which the player registered himself.
    public string ReferralByCode { get; set; } = "";
    /// Came with a link and waits to be registered.
    public string ReferralByDeeplinkCode { get; set; } = "";

    public void WhenCreateNewData()
    {
        Referrals = [];
        Code = ReferralByCode = ReferralByDeeplinkCode = "";
    }
}

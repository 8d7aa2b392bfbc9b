using Newtonsoft.Json;

namespace Common.ReferralSystem.Data;

/// <summary>What the player's invitations came to.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class ReferralData : IData
{
    /// <summary>Players who registered with this player's code, as the server said last.</summary>
    public List<int> Referrals { get; set; } = [];
    /// <summary>The player's own code.</summary>
    public string Code { get; set; } = "";
    /// <summary>The code with which the player registered himself.</summary>
    public string ReferralByCode { get; set; } = "";
    /// <summary>Came with a link and waits to be registered.</summary>
    public string ReferralByDeeplinkCode { get; set; } = "";

    public void WhenCreateNewData()
    {
        Referrals = [];
        Code = ReferralByCode = ReferralByDeeplinkCode = "";
    }
}

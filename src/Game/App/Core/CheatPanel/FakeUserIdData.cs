using Newtonsoft.Json;

namespace App.Core.CheatPanel.Runtime.UserId;

/// The id under which a developer plays; empty for his own. No reset touches it.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class FakeUserIdData : IData
{
    public string FakeUserId { get; set; } = "";

    public void WhenCreateNewData() => FakeUserId = "";
}

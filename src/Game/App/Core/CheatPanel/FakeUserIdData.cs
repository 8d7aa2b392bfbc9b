using Newtonsoft.Json;

namespace App.Core.CheatPanel.Runtime.UserId;

/// <summary>The id under which a developer plays; empty: the real one. No reset touches it.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class FakeUserIdData : IData
{
    public string FakeUserId { get; set; } = "";

    public void WhenCreateNewData() => FakeUserId = "";
}

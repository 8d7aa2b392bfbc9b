using Newtonsoft.Json;

namespace App.Core.Deeplink;

/// <summary>The first link that brought the player here.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class DeeplinkData : IData
{
    public string Deeplink { get; set; } = "";

    public void WhenCreateNewData() => Deeplink = "";
}

using Newtonsoft.Json;

namespace App.Core.Deeplink;

/// The first link that brought the player here.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class DeeplinkData : IData
{
    private string m_Deeplink = "";

    public string Deeplink { get => m_Deeplink ?? ""; set => m_Deeplink = value; }

    public string Name() => nameof(DeeplinkData);
    public void WhenCreateNewData() => m_Deeplink = "";
    public void BeforeSerialize() { }
}

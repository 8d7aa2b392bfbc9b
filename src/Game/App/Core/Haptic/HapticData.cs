using Newtonsoft.Json;

namespace App.Core.Haptic;

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class HapticData : IData
{
    private bool m_IsActive = true;

    public bool IsActive { get => m_IsActive; set => m_IsActive = value; }

    public string Name() => nameof(HapticData);
    public void WhenCreateNewData() => m_IsActive = true;
    public void BeforeSerialize() { }
}

using Newtonsoft.Json;

namespace App.Core.Haptic;

/// <summary>Whether the player wants to feel taps.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class HapticData : IData
{
    public bool IsActive { get; set; } = true;

    public void WhenCreateNewData() => IsActive = true;
}

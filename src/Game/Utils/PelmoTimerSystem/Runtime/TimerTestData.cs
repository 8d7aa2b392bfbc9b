using Newtonsoft.Json;

namespace Utils.PelmoTimerSystem.Runtime;

/// <summary>What the timers of the samples keep.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TimerTestData : IData
{
    public PelmoTimerData? PelmoTimer { get; set; }
    public PelmoTimerData? PelmoTimer2 { get; set; }
}

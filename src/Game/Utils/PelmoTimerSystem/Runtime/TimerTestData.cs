using Newtonsoft.Json;

namespace Utils.PelmoTimerSystem.Runtime;

/// What the timers of the samples keep.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TimerTestData : IData
{
    public PelmoTimerData? PelmoTimer { get; set; }
    public PelmoTimerData? PelmoTimer2 { get; set; }
}

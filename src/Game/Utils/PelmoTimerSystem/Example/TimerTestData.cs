using Newtonsoft.Json;
using Utils.PelmoTimerSystem.Runtime;

namespace Utils.PelmoTimerSystem.Example;

/// The sample's timers.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TimerTestData : IData
{
    public PelmoTimerData? PelmoTimer { get; set; }
    public PelmoTimerData? PelmoTimer2 { get; set; }
}

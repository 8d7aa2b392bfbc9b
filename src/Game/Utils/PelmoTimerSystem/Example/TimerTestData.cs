using Newtonsoft.Json;
using Utils.PelmoTimerSystem.Runtime;

namespace Utils.PelmoTimerSystem.Example;

/// The sample's timers.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class TimerTestData : IData
{
    private PelmoTimerData? m_PelmoTimer;
    private PelmoTimerData? m_PelmoTimer2;

    public PelmoTimerData? PelmoTimer { get => m_PelmoTimer; set => m_PelmoTimer = value; }
    public PelmoTimerData? PelmoTimer2 { get => m_PelmoTimer2; set => m_PelmoTimer2 = value; }

    public string Name() => nameof(TimerTestData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}

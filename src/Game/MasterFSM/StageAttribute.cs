namespace MasterFSM;

/// <summary>Places a controller in a stage of the start-up; lower orders run first. One for each scene that it takes part in.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class StageAttribute(string name, int order, Type? proxy = null) : Attribute
{
    private readonly string m_Name = name;
    private readonly int m_Order = order;
    private readonly Type? m_ProxyType = proxy;

    /// <summary>The stage is named after its phase class.</summary>
    public StageAttribute(Type phase, int order, Type? proxy = null) : this(phase.Name, order, proxy) { }

    public string GetName() => m_Name;
    public int GetOrder() => m_Order;
    public Type? GetProxy() => m_ProxyType;
}

/// <summary>A controller that lives on in later scenes, whose start-up has no stage for it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class IgnoreOtherStagesAttribute : Attribute;

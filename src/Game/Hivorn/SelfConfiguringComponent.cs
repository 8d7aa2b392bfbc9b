namespace Hivorn;

/// <summary>A component that may sit on a hidden object when its scene starts: it gets its fields when it is first shown.</summary>
public abstract class SelfConfiguringComponent : Component
{
    private bool m_IsInactiveOnStart;
    private bool m_AlreadyConfigure;

    public void SetInactiveOnStart() => m_IsInactiveOnStart = true;

    public void Configure(IApplicationContext context)
    {
        context.ConfigureObject(this);
        m_AlreadyConfigure = true;
    }

    protected override void OnEnabled()
    {
        if (m_IsInactiveOnStart && !m_AlreadyConfigure && ApplicationContext.GetContext() is { } context) Configure(context);
    }
}

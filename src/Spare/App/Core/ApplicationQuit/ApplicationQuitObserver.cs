using Hivorn;

namespace Core.ApplicationQuit;

/// <summary>Wants to know when the game is left or closed.</summary>
public interface IApplicationQuitListener
{
    void OnAppQuit();
}

public sealed class GenericApplicationQuitListener(Action? onAppQuit) : IApplicationQuitListener
{
    public void OnAppQuit() => onAppQuit?.Invoke();
}

/// <summary>Tells its listeners when the game is left or closed.</summary>
[ComponentBean(InitMethod = nameof(HivornInit))]
public sealed class ApplicationQuitObserver : Component, IFocusListener
{
    private List<IApplicationQuitListener> m_Listeners = [];

    public void HivornInit()
    {
        m_Listeners = [];
        Runtime.Closing.Add(NotifyAll);
    }

    public void Attach(IApplicationQuitListener listener) => m_Listeners.Add(listener);
    public void Detach(IApplicationQuitListener listener) => m_Listeners.Remove(listener);

    public void NotifyAll()
    {
        foreach (var listener in m_Listeners.ToArray()) listener.OnAppQuit();
    }

    public void OnFocus(bool hasFocus)
    {
        if (!hasFocus) NotifyAll();
    }

    protected override void OnDestroyed() => Runtime.Closing.Remove(NotifyAll);
}

namespace Engine;

/// <summary>Whether the window can be seen. Everyone hears each change once: lost, regained, lost, and so on.</summary>
public sealed class Focus
{
    private readonly Runtime m_runtime;
    private bool m_visible = true;
    private int m_holds;

    internal Focus(Runtime runtime) => m_runtime = runtime;

    /// <summary>What everyone was told last.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>Keeps changes back while a scene gets ready.</summary>
    public void Hold() => m_holds++;

    public void Release()
    {
        if (m_holds == 0 || --m_holds > 0) return;
        Tell(m_visible);
    }

    internal void Hear(IReadOnlyList<HostEvent> events)
    {
        foreach (var seen in events)
        {
            if (seen is HostEvent.Visible visible)
            {
                m_visible = visible.IsVisible;
                if (m_holds == 0) Tell(m_visible);
            }
            else if (seen is HostEvent.Close) m_runtime.Quit();
        }
    }

    /// <summary>
    /// The computer slept with the game in front: the same as having been away. It cannot wait for the end of a hold,
    /// since all that runs meanwhile would find hours gone.
    /// </summary>
    internal void Slept()
    {
        if (!HasFocus) return;
        Tell(false);
        Tell(m_visible || m_holds > 0);
    }

    /// <summary>Tells that focus is lost even while changes are held back: the game ends, and no later moment comes.</summary>
    internal void Close() => Tell(false);

    private void Tell(bool hasFocus)
    {
        // A hold may end when its scene does, after the game was closed.
        if (HasFocus == hasFocus || m_runtime.IsClosed) return;
        HasFocus = hasFocus;
        if (!hasFocus) m_runtime.Pointer.ReleaseAll();
        m_runtime.Hooks.Focus(hasFocus);
    }
}

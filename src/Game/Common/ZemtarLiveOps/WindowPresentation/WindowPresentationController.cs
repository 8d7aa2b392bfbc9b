using Core.SceneManagers.MetaScene.Phases;

namespace Common.ZemtarLiveOps.WindowPresentation;

/// <summary>Shows the windows that features want to show when a scene starts, one after the other, the lowest priority number first.</summary>
[ComponentBean, Stage(typeof(MetaSceneWindowPresentationPhase), 0), Stage(typeof(CoreSceneInitPhase), 0)]
public sealed class WindowPresentationController : Component, IControlEntity
{
    private readonly SortedDictionary<int, List<string>> m_Windows = [];
    private int m_MaxShowingWindows = -1;

    [Inject] private IWindowsManager m_WindowsManager = null!;

    public OperationStatus Initing()
    {
        AddWindowsInStack();
        return OperationStatus.Done;
    }

    private void AddWindowsInStack()
    {
        var keys = m_Windows.Values.SelectMany(x => x);
        var shown = (m_MaxShowingWindows < 0 ? keys : keys.Take(m_MaxShowingWindows)).ToArray();
        for (var i = shown.Length - 1; i > 0; i--) m_WindowsManager.AddHiddenWindow(shown[i]);
        if (shown.Length > 0) m_WindowsManager.Open(shown[0]);
    }

    public void AddWindow(string key, int priority)
    {
        if (!m_Windows.TryGetValue(priority, out var keys)) m_Windows[priority] = keys = [];
        if (keys.Contains(key)) Log.Error(null, $"window with ket: {key} already added with priority {priority}. I'll ignore it for u");
        else keys.Add(key);
    }

    /// <summary>-1 shows all.</summary>
    public void SetMaxShowingWindows(int count) => m_MaxShowingWindows = count;
}

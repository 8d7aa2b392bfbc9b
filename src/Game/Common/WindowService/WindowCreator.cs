using System.Diagnostics.CodeAnalysis;

namespace Common.WindowService;

/// <summary>Makes and registers a window when it is needed. Its key is also its view's address.</summary>
[Controller]
public sealed class WindowCreator
{
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    private readonly Dictionary<string, WindowView> m_Shared = [];

    public bool CreateWindow<T>(string key, Node parent, [NotNullWhen(true)] out T? result, bool isPopup = false) where T : class, IWindowGraphics
    {
        result = string.IsNullOrEmpty(key) ? null : m_AssetLoader.InstantiateSync<T>(key, parent);
        if (result == null) return false;
        m_WindowsManager.Unregister(key);
        m_WindowsManager.Declare(key).SetIsPopup(isPopup).Submit(result);
        return true;
    }

    /// <summary>One window for everybody who asks by that key; it is made anew when its scene is gone.</summary>
    public T GetShared<T>(string key, Node parent, Action<T>? init = null, bool isPopup = false) where T : WindowView
    {
        if (FindShared<T>(key) is { } existing) return existing;
        if (!CreateWindow<T>(key, parent, out var made, isPopup)) throw new InvalidOperationException($"there is no window {key}");
        m_Shared[key] = made;
        init?.Invoke(made);
        return made;
    }

    public T? FindShared<T>(string key) where T : WindowView => m_Shared.GetValueOrDefault(key) is T found && found.Alive() ? found : null;
}

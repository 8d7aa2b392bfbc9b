using System.Diagnostics.CodeAnalysis;

namespace Common.WindowService;

/// Makes and registers a window when it is needed. Its key is also its view's address.
[Controller]
public sealed class WindowCreator
{
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;

    public bool CreateWindow<T>(string key, Node parent, [NotNullWhen(true)] out T? result) where T : class, IWindowGraphics
    {
        result = string.IsNullOrEmpty(key) ? null : m_AssetLoader.InstantiateSync<T>(key, parent);
        if (result == null) return false;
        m_WindowsManager.Unregister(key);
        m_WindowsManager.Declare(key).Submit(result);
        return true;
    }
}

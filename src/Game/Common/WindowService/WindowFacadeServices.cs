using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using App.Core.Tutorial;
using Core.Canvases;

namespace Common.WindowService;

/// <summary>Knows one of the attributes that declare a window.</summary>
public interface IWindowFacadeService
{
    /// <summary>False when the field does not carry its attribute.</summary>
    bool PreInit(IControlEntity controller, FieldInfo field, out string key, [NotNullWhen(true)] out IWindowFacade? windowFacade);
}

[Controller]
public sealed class WindowFacadeServiceHolder
{
    [Inject] private List<IWindowFacadeService> m_WindowFacadeServices = null!;

    public IReadOnlyList<IWindowFacadeService> WindowFacadeServices => m_WindowFacadeServices;
}

[Controller]
public sealed class FastWindowFacadeService : WindowFacadeService<FastWindowAttribute>
{
    protected override IWindowFacade Create(FastWindowAttribute window, Node parent, Action? onClosed) =>
        new FastWindowFacade(window, m_WindowsManager, m_AssetLoader, parent, onClosed);
}

[Controller]
public sealed class FastPopupFacadeService : WindowFacadeService<FastPopupAttribute>
{
    protected override IWindowFacade Create(FastPopupAttribute popup, Node parent, Action? onClosed) =>
        new FastPopupFacade(popup, m_WindowsManager, m_AssetLoader, parent, onClosed);
}

public abstract class WindowFacadeService<TAttribute> : IWindowFacadeService where TAttribute : FastWindowBaseAttribute
{
    [Inject] protected IWindowsManager m_WindowsManager = null!;
    [Inject] protected AssetLoader m_AssetLoader = null!;

    protected abstract IWindowFacade Create(TAttribute window, Node parent, Action? onClosed);

    public bool PreInit(IControlEntity controller, FieldInfo field, out string key, [NotNullWhen(true)] out IWindowFacade? windowFacade)
    {
        (key, windowFacade) = ("", null);
        if (field.GetCustomAttribute<TAttribute>() is not { } window) return false;
        var context = ApplicationContext.GetContext()!;
        SceneCanvas canvas = window.Parent == typeof(TutorialCanvas) ? context.GetBean<TutorialCanvas>() : context.GetBean<PopupCanvas>();
        (key, windowFacade) = (window.Key, Create(window, canvas.GetTransform(), OnClosed(controller, window.OnClosed)));
        windowFacade.Preload();
        return true;
    }

    private static Action? OnClosed(IControlEntity controller, string? method) => string.IsNullOrEmpty(method) ? null
        : controller.GetType().GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])?.CreateDelegate<Action>(controller);
}

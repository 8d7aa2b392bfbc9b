namespace Common.WindowService;

/// <summary>Makes the window that a field declares.</summary>
public interface IWindowFacade
{
    void Preload();
    /// <summary>None when there is no view of that key.</summary>
    TWindow? CreateWindow<TWindow>() where TWindow : class, IWindowGraphics;
}

public sealed class FastWindowFacade(FastWindowAttribute window, IWindowsManager manager, AssetLoader assetLoader, Node parent, Action? onClosed)
    : WindowFacade(window.Key, manager, assetLoader, parent, onClosed)
{
    protected override IWindowBuilder SetOptions(IWindowBuilder builder) =>
        builder.SetRemainVisibleWhenOverlaid(window.IsRemainVisibleOverlaid).SetPopIsAllowed(window.ClosesOnBack);
}

public sealed class FastPopupFacade(FastPopupAttribute popup, IWindowsManager manager, AssetLoader assetLoader, Node parent, Action? onClosed)
    : WindowFacade(popup.Key, manager, assetLoader, parent, onClosed)
{
    protected override IWindowBuilder SetOptions(IWindowBuilder builder) => builder.SetIsPopup(true).SetPopIsAllowed(popup.CloseOnFadeClick);
}

public abstract class WindowFacade(string key, IWindowsManager manager, AssetLoader assetLoader, Node parent, Action? onClosed) : IWindowFacade
{
    protected abstract IWindowBuilder SetOptions(IWindowBuilder builder);

    public void Preload() => assetLoader.RequestToLoadAddressableAsset<Template>(key);

    public TWindow? CreateWindow<TWindow>() where TWindow : class, IWindowGraphics
    {
        var view = assetLoader.InstantiateSync<TWindow>(key, parent);
        if (view == null)
        {
            Log.Error(null, $"please add {key}: a window class of that name without constructor arguments, or a template");
            return null;
        }
        manager.Unregister(key);
        SetOptions(manager.Declare(key)).AddStatementObserver(WindowsHelper.BuildStatesObserver().AddOnClosed(onClosed).Submit()).Submit(view);
        return view;
    }
}

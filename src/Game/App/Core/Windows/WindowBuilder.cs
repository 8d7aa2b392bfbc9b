using SkiaSharp;

namespace App.Core.Windows;

/// <summary>Fills one registration and hands it to the manager. Without one (its key was refused) it does nothing.</summary>
internal sealed class WindowBuilder : IWindowBuilder
{
    private readonly WindowsManager? m_Manager;
    private readonly WindowRegistrationNode? m_Window;
    private readonly ILogger? m_Logger;

    public static readonly WindowBuilder Invalid = new();
    private WindowBuilder() { }

    public WindowBuilder(WindowsManager manager, WindowRegistrationNode window, ILogger logger)
    {
        m_Manager = manager;
        m_Window = window;
        m_Logger = logger;
    }

    public IWindowBuilder AtGlobalContext() => AtContext<GlobalWindowContext>();
    public IWindowBuilder AtContext<T>() => Set(window => window.ContextType = typeof(T));
    public IWindowBuilder ListenToCloseButtonClick(bool listen) => Set(window => window.IsListenToCloseButtonClick = listen);

    public IWindowBuilder WithOpenAnimation(IWindowAnimation? animation) => Set(window => window.OpenAnimation = animation ?? window.OpenAnimation);
    public IWindowBuilder WithCloseAnimation(IWindowAnimation? animation) => Set(window => window.CloseAnimation = animation ?? window.CloseAnimation);
    public IWindowBuilder WithRevealAnimation(IWindowAnimation? animation) => Set(window => window.RevealAnimation = animation ?? window.RevealAnimation);
    public IWindowBuilder WithHideAnimation(IWindowAnimation? animation) => Set(window => window.HideAnimation = animation ?? window.HideAnimation);

    public IWindowBuilder SetIsUniqueInStack(bool isUniqueInStack) => Set(window =>
    {
        if (!isUniqueInStack && window.IsRemainVisibleWhenOverlaid) RefuseVisibleTwice(window);
        else window.IsUniqueInStack = isUniqueInStack;
    });

    public IWindowBuilder SetRemainVisibleWhenOverlaid(bool remainVisible) => Set(window =>
    {
        if (remainVisible && !window.IsUniqueInStack) RefuseVisibleTwice(window);
        else window.IsRemainVisibleWhenOverlaid = remainVisible;
    });

    public IWindowBuilder SetPopIsAllowed(bool isAllowed) => Set(window => window.IsPopAllowed = isAllowed);
    public IWindowBuilder SetInForegroundOnOpen(bool value) => Set(window => window.IsForegroundOnOpen = value);
    public IWindowBuilder SetWindowBackgroundColor(SKColor value) => Set(window => window.WindowBackgroundColor = value);
    public IWindowBuilder SetIsPopup(bool isPopup) => Set(window => window.IsPopup = isPopup);
    public IWindowBuilder WithCustomAnimatableEntity(Func<IWindowGraphics, ObjectAnimatableEntity?> createAnimEntityFunc) =>
        Set(window => window.CreateAnimatableEntityFunc = createAnimEntityFunc);
    public IWindowBuilder WithPreOpenConfigurator(Action<IWindowGraphics> configurator) => Set(window => window.PreOpenConfigurator = configurator);
    public IWindowBuilder AddSignalsObserver(IWindowSignalsObserver observer) => Set(window => window.SignalsObservers.Add(observer));
    public IWindowBuilder ClearSignalsObservers() => Set(window => window.SignalsObservers.Clear());
    public IWindowBuilder AddStatementObserver(IWindowStatementObserver observer) => Set(window => window.StatementObservers.Add(observer));
    public IWindowBuilder ClearStatementObservers() => Set(window => window.StatementObservers.Clear());

    public WindowWrapper? Submit(IWindowGraphics? windowGraphics)
    {
        if (windowGraphics == null && m_Window is { IsSubmitted: false }) Error($"IWindowGraphics for '{m_Window.WindowKey}' is null!");
        return Register(() => windowGraphics, windowGraphics);
    }

    public WindowWrapper? LazySubmit(Func<IWindowGraphics?> createWindowFunc) => Register(() =>
    {
        var graphics = createWindowFunc();
        if (graphics == null) Error($"Lazy initialization for window '{m_Window!.WindowKey}' failed! Can't create window graphics for window!");
        return graphics;
    });

    private WindowWrapper? Register(Func<IWindowGraphics?> create, IWindowGraphics? existing = null)
    {
        if (m_Window == null) return null;
        if (m_Window.IsSubmitted)
        {
            Error($"Window '{m_Window.WindowKey}' already submitted!");
            return m_Window.Wrapper;
        }
        m_Window.CreateWindowFunc = create;
        m_Window.Wrapper = m_Manager!.RegisterWindow(m_Window);
        if (existing == null) return m_Window.Wrapper;
        existing.SetActive(false);
        m_Window.Controller.Hear(existing);
        return m_Window.Wrapper;
    }

    private IWindowBuilder Set(Action<WindowRegistrationNode> change)
    {
        if (m_Window != null) change(m_Window);
        return this;
    }

    private void RefuseVisibleTwice(WindowRegistrationNode window) =>
        Error($"Window '{window.WindowKey}' can't be not unique in stack and remain visible when overlaid at the same time!");

    private void Error(string message) => m_Logger!.Log(LogKind.Error, message);
}

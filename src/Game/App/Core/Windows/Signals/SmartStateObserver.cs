namespace App.Core.Windows;

/// <summary>Gives each state of a window its actions.</summary>
public interface ISmartStateObserverBuilder
{
    ISmartStateObserverBuilder WithLogger(ILogger logger);
    ISmartStateObserverBuilder AddOnOpening(Action? action);
    ISmartStateObserverBuilder AddOnOpened(Action? action);
    ISmartStateObserverBuilder AddOnHiding(Action? action);
    ISmartStateObserverBuilder AddOnHidden(Action? action);
    ISmartStateObserverBuilder AddOnClosing(Action? action);
    ISmartStateObserverBuilder AddOnClosed(Action? action);
    ISmartStateObserverBuilder AddOnRevealing(Action? action);
    /// <summary>A state without an action is logged as an error.</summary>
    ISmartStateObserverBuilder LogErrorOnUnexpectedState();
    IWindowStatementObserver Submit();
}

internal sealed class InternalWindowSmartStateObserver : ISmartStateObserverBuilder, IWindowStatementObserver
{
    private readonly Dictionary<string, Action> m_Actions = [];
    private ILogger m_Logger = new EngineLogger();
    private bool m_IsStrict;

    public ISmartStateObserverBuilder WithLogger(ILogger logger) { m_Logger = logger; return this; }
    public ISmartStateObserverBuilder LogErrorOnUnexpectedState() { m_IsStrict = true; return this; }
    public ISmartStateObserverBuilder AddOnOpening(Action? action) => Add(WindowStates.Opening, action);
    public ISmartStateObserverBuilder AddOnOpened(Action? action) => Add(WindowStates.Opened, action);
    public ISmartStateObserverBuilder AddOnHiding(Action? action) => Add(WindowStates.Hiding, action);
    public ISmartStateObserverBuilder AddOnHidden(Action? action) => Add(WindowStates.Hidden, action);
    public ISmartStateObserverBuilder AddOnClosing(Action? action) => Add(WindowStates.Closing, action);
    public ISmartStateObserverBuilder AddOnClosed(Action? action) => Add(WindowStates.Closed, action);
    public ISmartStateObserverBuilder AddOnRevealing(Action? action) => Add(WindowStates.Revealing, action);
    public IWindowStatementObserver Submit() => this;

    public void NotifyOnStateChanged(string windowKey, string stateKey)
    {
        if (m_Actions.TryGetValue(stateKey, out var action)) action();
        else if (m_IsStrict) m_Logger.Log(LogKind.Error, $"Unexpected state: {stateKey} for window: {windowKey}");
    }

    private InternalWindowSmartStateObserver Add(string state, Action? action)
    {
        if (action != null) m_Actions[state] = m_Actions.GetValueOrDefault(state) + action;
        return this;
    }
}

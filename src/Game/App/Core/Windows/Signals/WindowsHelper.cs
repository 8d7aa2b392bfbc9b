namespace App.Core.Windows;

public static class WindowsHelper
{
    /// An observer made of actions: `BuildStatesObserver().AddOnClosed(Save).Submit()`.
    public static ISmartStateObserverBuilder BuildStatesObserver() => new SmartStateObserver();
}

public interface ISmartStateObserverBuilder
{
    ISmartStateObserverBuilder AddOnOpening(Action? action);
    ISmartStateObserverBuilder AddOnOpened(Action? action);
    ISmartStateObserverBuilder AddOnHiding(Action? action);
    ISmartStateObserverBuilder AddOnHidden(Action? action);
    ISmartStateObserverBuilder AddOnClosing(Action? action);
    ISmartStateObserverBuilder AddOnClosed(Action? action);
    ISmartStateObserverBuilder AddOnRevealing(Action? action);
    IWindowStatementObserver Submit();
}

internal sealed class SmartStateObserver : ISmartStateObserverBuilder, IWindowStatementObserver
{
    private readonly Dictionary<string, Action> m_actions = [];

    public ISmartStateObserverBuilder AddOnOpening(Action? action) => Add(WindowStates.Opening, action);
    public ISmartStateObserverBuilder AddOnOpened(Action? action) => Add(WindowStates.Opened, action);
    public ISmartStateObserverBuilder AddOnHiding(Action? action) => Add(WindowStates.Hiding, action);
    public ISmartStateObserverBuilder AddOnHidden(Action? action) => Add(WindowStates.Hidden, action);
    public ISmartStateObserverBuilder AddOnClosing(Action? action) => Add(WindowStates.Closing, action);
    public ISmartStateObserverBuilder AddOnClosed(Action? action) => Add(WindowStates.Closed, action);
    public ISmartStateObserverBuilder AddOnRevealing(Action? action) => Add(WindowStates.Revealing, action);
    public IWindowStatementObserver Submit() => this;

    public void NotifyOnStateChanged(string windowKey, string stateKey) => m_actions.GetValueOrDefault(stateKey)?.Invoke();

    private SmartStateObserver Add(string state, Action? action)
    {
        if (action != null) m_actions[state] = m_actions.GetValueOrDefault(state) + action;
        return this;
    }
}

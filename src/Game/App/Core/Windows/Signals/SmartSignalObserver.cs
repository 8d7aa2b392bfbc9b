namespace App.Core.Windows;

public interface ISmartSignalObserverBuilder
{
    ISmartSignalObserverBuilder WithLogger(ILogger logger);
    /// The signal's only action.
    ISmartSignalObserverBuilder Add(string signalKey, Action action);
    /// Known, and nothing follows from it.
    ISmartSignalObserverBuilder AddExpected(string signalKey);
    /// Hears every signal.
    ISmartSignalObserver AddAndSubmit(Action<string> action);
    ISmartSignalObserver Submit();
}

public interface ISmartSignalObserver : IWindowSignalsObserver
{
    void Handle(string signalKey);
}

internal sealed class SmartSignalObserver : ISmartSignalObserverBuilder, ISmartSignalObserver
{
    private readonly Dictionary<string, Action> m_actions = [];
    private ILogger m_logger = new EngineLogger();
    private Action<string>? m_universalAction;

    public ISmartSignalObserverBuilder WithLogger(ILogger logger) { m_logger = logger; return this; }
    public ISmartSignalObserverBuilder Add(string signalKey, Action action) { m_actions[signalKey] = action; return this; }
    public ISmartSignalObserverBuilder AddExpected(string signalKey) => Add(signalKey, () => { });
    public ISmartSignalObserver AddAndSubmit(Action<string> action) { m_universalAction = action; return this; }
    public ISmartSignalObserver Submit() => this;

    public void OnSignalReceived(string windowKey, string signalKey) => Handle(signalKey);

    public void Handle(string signalKey)
    {
        if (m_actions.TryGetValue(signalKey, out var action)) action();
        else if (m_universalAction == null) m_logger.Log(LogKind.Error, $"Unknown signal: {signalKey}");
        m_universalAction?.Invoke(signalKey);
    }
}

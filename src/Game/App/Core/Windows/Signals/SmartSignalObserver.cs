namespace App.Core.Windows;

/// <summary>Gives each of a window's signals its action.</summary>
public interface ISmartSignalObserverBuilder
{
    ISmartSignalObserverBuilder WithLogger(ILogger logger);
    /// <summary>The signal's only action.</summary>
    ISmartSignalObserverBuilder Add(string signalKey, Action action);
    /// <summary>Known, and nothing follows from it.</summary>
    ISmartSignalObserverBuilder AddExpected(string signalKey);
    /// <summary>Hears every signal.</summary>
    ISmartSignalObserver AddAndSubmit(Action<string> action);
    ISmartSignalObserver Submit();
}

public interface ISmartSignalObserver : IWindowSignalsObserver
{
    void Handle(string signalKey);
}

internal sealed class InternalWindowSmartSignalObserver : ISmartSignalObserverBuilder, ISmartSignalObserver
{
    private readonly Dictionary<string, Action> m_Actions = [];
    private ILogger m_Logger = new EngineLogger();
    private Action<string>? m_UniversalAction;

    public ISmartSignalObserverBuilder WithLogger(ILogger logger) { m_Logger = logger; return this; }
    public ISmartSignalObserverBuilder Add(string signalKey, Action action) { m_Actions[signalKey] = action; return this; }
    public ISmartSignalObserverBuilder AddExpected(string signalKey) => Add(signalKey, () => { });
    public ISmartSignalObserver AddAndSubmit(Action<string> action) { m_UniversalAction = action; return this; }
    public ISmartSignalObserver Submit() => this;

    public void OnSignalReceived(string windowKey, string signalKey) => Handle(signalKey);

    public void Handle(string signalKey)
    {
        if (m_Actions.TryGetValue(signalKey, out var action)) action();
        else if (m_UniversalAction == null) m_Logger.Log(LogKind.Error, $"Unknown signal: {signalKey}");
        m_UniversalAction?.Invoke(signalKey);
    }
}

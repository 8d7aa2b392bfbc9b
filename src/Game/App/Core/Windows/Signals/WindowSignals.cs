namespace App.Core.Windows;

/// <summary>Signals of a view to whoever handles its window. `Close` is understood by the window manager.</summary>
public static class WindowSignals
{
    public const string Close = "close_signal";
    public const string Ok = "ok_signal", Apply = "apply_signal", Reject = "reject_signal";
    public const string Next = "next_signal", Back = "back_signal", Continue = "continue_signal";
    public const string Info = "info_signal", Play = "play_signal", Error = "error_signal";
    public const string Purchase = "purchase_signal", Buy = "buy_signal";
}

public interface ISignalsObserver { void OnSignalReceived(string signalKey); }

/// <summary>Owned by a view: passes its signals on.</summary>
public sealed class SignalEventsProducer : EventProducer<ISignalsObserver>
{
    public void ProduceSignal(string signalKey) => NotifyAll(observer => observer.OnSignalReceived(signalKey));
    public void ProduceCloseSignal() => ProduceSignal(WindowSignals.Close);
}

public interface IWindowSignalsObserver { void OnSignalReceived(string windowKey, string signalKey); }
public interface IWindowCloseButtonClickObserver { void NotifyOnCloseButtonClick(string windowKey); }

public interface IWindowSignalsProducer
{
    void Attach(IWindowSignalsObserver observer);
    void Detach(IWindowSignalsObserver observer);
    void Attach(IWindowCloseButtonClickObserver observer);
    void Detach(IWindowCloseButtonClickObserver observer);
    bool HasCloseButtonListeners();
}

/// <summary>Hears a view, and says which window speaks.</summary>
internal sealed class SignalsTransmitter(string windowKey, WindowSignalsProducer signals) : ISignalsObserver
{
    public void OnSignalReceived(string signalKey) => signals.ProduceSignal(windowKey, signalKey);
}

/// <summary>The "close" of a window's view closes it.</summary>
internal sealed class CloseButtonClickObserver(IWindowsManager manager) : IWindowCloseButtonClickObserver
{
    public void NotifyOnCloseButtonClick(string windowKey) => manager.Close(windowKey);
}

/// <summary>Tells a window's observers what its view says.</summary>
internal sealed class WindowSignalsProducer : EventProducer<IWindowSignalsObserver>, IWindowSignalsProducer
{
    private readonly EventProducer<IWindowCloseButtonClickObserver> m_CloseButton = new();

    public void Attach(IWindowCloseButtonClickObserver observer) => m_CloseButton.Attach(observer);
    public void Detach(IWindowCloseButtonClickObserver observer) => m_CloseButton.Detach(observer);
    public bool HasCloseButtonListeners() => m_CloseButton.ObserversCount > 0;

    public void ProduceSignal(string windowKey, string signalKey)
    {
        NotifyAll(observer => observer.OnSignalReceived(windowKey, signalKey));
        if (signalKey == WindowSignals.Close) m_CloseButton.NotifyAll(observer => observer.NotifyOnCloseButtonClick(windowKey));
    }
}

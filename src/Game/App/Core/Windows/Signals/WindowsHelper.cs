namespace App.Core.Windows;

/// Makes observers and windows of what is at hand.
public static class WindowsHelper
{
    /// An observer made of actions: `BuildStatesObserver().AddOnClosed(Save).Submit()`.
    public static ISmartStateObserverBuilder BuildStatesObserver() => new SmartStateObserver();

    /// The same for a window's signals: `BuildSignalsObserver().Add(WindowSignals.Apply, Save).AddExpected(WindowSignals.Close).Submit()`.
    public static ISmartSignalObserverBuilder BuildSignalsObserver() => new SmartSignalObserver();

    /// Makes a window of a component that knows nothing of windows.
    public static CustomWindowGraphics BuildWindowGraphics<T>(T component, Func<T, SignalEventsProducer>? signals = null, Func<T, Button>? closeButton = null) where T : Component
    {
        var graphics = new CustomWindowGraphics(component.Node);
        if (signals != null) graphics.SignalEvents = signals(component);
        if (closeButton != null) graphics.SetCloseButton(closeButton(component));
        return graphics;
    }
}

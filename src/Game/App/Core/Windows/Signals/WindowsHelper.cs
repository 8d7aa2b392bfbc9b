namespace App.Core.Windows;

/// <summary>Makes observers and windows of what is at hand.</summary>
public static class WindowsHelper
{
    /// <summary>An observer made of actions: `BuildStatesObserver().AddOnClosed(Save).Submit()`.</summary>
    public static ISmartStateObserverBuilder BuildStatesObserver() => new SmartStateObserver();

    /// <summary>The same for a window's signals: `BuildSignalsObserver().Add(WindowSignals.Apply, Save).AddExpected(WindowSignals.Close).Submit()`.</summary>
    public static ISmartSignalObserverBuilder BuildSignalsObserver() => new SmartSignalObserver();

    /// <summary>Makes a window of a component that knows nothing of windows.</summary>
    public static CustomWindowGraphics BuildWindowGraphics<T>(T component, Func<T, SignalEventsProducer>? signals = null, Func<T, Button>? closeButton = null)
        where T : Component
    {
        var graphics = new CustomWindowGraphics(component.Node);
        if (signals != null) graphics.SignalEvents = signals(component);
        if (closeButton != null) graphics.SetCloseButton(closeButton(component));
        return graphics;
    }
}

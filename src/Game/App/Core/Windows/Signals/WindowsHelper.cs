namespace App.Core.Windows;

/// <summary>Makes observers and windows of what is at hand.</summary>
public static class WindowsHelper
{
    /// <summary>An observer made of actions: `BuildStatesObserver().AddOnClosed(Save).Submit()`.</summary>
    public static ISmartStateObserverBuilder BuildStatesObserver() => new InternalWindowSmartStateObserver();

    /// <summary>The same for a window's signals: `BuildSignalsObserver().Add(WindowSignals.Apply, Save).AddExpected(WindowSignals.Close).Submit()`.</summary>
    public static ISmartSignalObserverBuilder BuildSignalsObserver() => new InternalWindowSmartSignalObserver();

    /// <summary>A window made of a component that knows nothing of windows: `BuildWindowGraphics(panel).WithCloseButton(x => x.Close).Submit()`.</summary>
    public static IWindowGraphicsBuilder<T> BuildWindowGraphics<T>(T component) where T : Component => new GenericWindowGraphicsBuilder<T>(component);
}

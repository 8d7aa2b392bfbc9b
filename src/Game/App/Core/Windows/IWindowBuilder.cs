using SkiaSharp;

namespace App.Core.Windows;

/// <summary>The registration of one window, step by step. What is not set comes from the manager's settings.</summary>
public interface IWindowBuilder
{
    IWindowBuilder AtGlobalContext();
    IWindowBuilder AtContext<T>();
    IWindowBuilder ListenToCloseButtonClick(bool listen);
    IWindowBuilder WithOpenAnimation(IWindowAnimation? animation);
    IWindowBuilder WithCloseAnimation(IWindowAnimation? animation);
    IWindowBuilder WithRevealAnimation(IWindowAnimation? animation);
    IWindowBuilder WithHideAnimation(IWindowAnimation? animation);
    IWindowBuilder SetIsUniqueInStack(bool isUniqueInStack);
    /// <summary>Whether "back" and a tap beside the window close it.</summary>
    IWindowBuilder SetPopIsAllowed(bool isAllowed);
    IWindowBuilder SetInForegroundOnOpen(bool value);
    /// <summary>The dimmer's colour while this window is the top.</summary>
    IWindowBuilder SetWindowBackgroundColor(SKColor value);
    IWindowBuilder SetRemainVisibleWhenOverlaid(bool remainVisible);
    /// <summary>A popup leaves the window below it visible.</summary>
    IWindowBuilder SetIsPopup(bool isPopup);
    /// <summary>Makes the object that the window's animations move, if that is not the view's own.</summary>
    IWindowBuilder WithCustomAnimatableEntity(Func<IWindowGraphics, ObjectAnimatableEntity?> createAnimEntityFunc);
    /// <summary>Called with the view right before each opening.</summary>
    IWindowBuilder WithPreOpenConfigurator(Action<IWindowGraphics> configurator);
    IWindowBuilder AddSignalsObserver(IWindowSignalsObserver observer);
    IWindowBuilder ClearSignalsObservers();
    IWindowBuilder AddStatementObserver(IWindowStatementObserver observer);
    IWindowBuilder ClearStatementObservers();

    /// <summary>Registers the window. None when its key was refused.</summary>
    WindowWrapper? Submit(IWindowGraphics? windowGraphics);
    /// <summary>The view is made when the window first shows.</summary>
    WindowWrapper? LazySubmit(Func<IWindowGraphics?> createWindowFunc);
}

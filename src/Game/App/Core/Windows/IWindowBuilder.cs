using SkiaSharp;

namespace App.Core.Windows;

/// The registration of one window, step by step. What is not set comes from the manager's settings.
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
    /// Whether "back" and a tap beside the window close it.
    IWindowBuilder SetPopIsAllowed(bool isAllowed);
    IWindowBuilder SetInForegroundOnOpen(bool value);
    /// The dimmer's colour while this window is the top.
    IWindowBuilder SetWindowBackgroundColor(SKColor value);
    IWindowBuilder SetRemainVisibleWhenOverlaid(bool remainVisible);
    /// A popup leaves the window below it visible.
    IWindowBuilder SetIsPopup(bool isPopup);
    /// What the window's animations move, if that is not the view's object.
    IWindowBuilder WithCustomAnimatableEntity(Func<IWindowGraphics, AnimatableEntity?> createAnimEntityFunc);
    /// Called with the view right before each opening.
    IWindowBuilder WithPreOpenConfigurator(Action<IWindowGraphics> configurator);
    IWindowBuilder AddSignalsObserver(IWindowSignalsObserver observer);
    IWindowBuilder ClearSignalsObservers();
    IWindowBuilder AddStatementObserver(IWindowStatementObserver observer);
    IWindowBuilder ClearStatementObservers();

    /// Registers the window. None when its key was refused.
    WindowWrapper? Submit(IWindowGraphics? windowGraphics);
    /// The view is made when the window first shows.
    WindowWrapper? LazySubmit(Func<IWindowGraphics?> createWindowFunc);
}

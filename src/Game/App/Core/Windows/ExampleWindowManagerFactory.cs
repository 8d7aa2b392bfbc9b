using Common.Platform;
using SkiaSharp;

namespace App.Core.Windows;

/// <summary>Makes the window manager with the behaviour that all windows of the game share.</summary>
public sealed class ExampleWindowManagerFactory(ILogger logger, IAudioService audioService)
{
    public IWindowsManager CreateWindowManager(
        IEnumerable<IWindowSignalsObserver>? windowSignalsObservers = null,
        IEnumerable<IWindowStatementObserver>? windowStatementObservers = null)
    {
        var slideIn = new MoveAndFadeWindowAnimationConfig();
        var settings = new WindowsManagerSettings
        {
            WindowAnimationInteraction = WindowAnimationInteraction.Wait,
            IsUniqueInStack = true,
            OpenAnimationFactory = () => new MoveAndFadeWindowAnimation(slideIn),
        };
        settings.StatementObservers.Add(new WindowSoundProducer(audioService));
        settings.SignalsObservers.AddRange(windowSignalsObservers ?? []);
        settings.StatementObservers.AddRange(windowStatementObservers ?? []);

        var manager = new WindowsManager(settings, logger);
        _ = new UIBackgroundController(manager, new BackgroundConfig(SKColors.Black.WithAlpha(217), 0.15, 0.15));
        Runtime.Current.Keyboard.OnBack.Add(() =>
        {
            if (!ServiceCanvas.IsInUse) manager.PressBack();
        });
        return manager;
    }
}

namespace App.Core.Windows;

/// <summary>Begins each registration with the manager's settings.</summary>
internal sealed class WindowBuilderFactory(WindowsManagerSettings settings, ILogger logger)
{
    public WindowBuilder Create(WindowsManager manager, string windowKey) => new(manager, CreateNode(windowKey), logger);

    private WindowRegistrationNode CreateNode(string key)
    {
        var window = new WindowRegistrationNode
        {
            WindowKey = key,
            ContextType = settings.ContextType,
            IsListenToCloseButtonClick = settings.IsListenToCloseButtonClick,
            IsPopAllowed = settings.IsPopAllowed,
            IsUniqueInStack = settings.IsUniqueInStack,
            IsRemainVisibleWhenOverlaid = settings.IsRemainVisibleWhenOverlaid,
            IsPopup = settings.IsPopup,
            IsForegroundOnOpen = settings.IsForegroundOnOpen,
            CreateAnimatableEntityFunc = settings.CreateAnimatableEntityFunc,
            OpenAnimation = settings.OpenAnimationFactory(),
            CloseAnimation = settings.CloseAnimationFactory(),
            RevealAnimation = settings.RevealAnimationFactory(),
            HideAnimation = settings.HideAnimationFactory(),
        };
        window.SignalsObservers.AddRange(settings.SignalsObservers);
        window.StatementObservers.AddRange(settings.StatementObservers);
        return window;
    }
}

using App.Core.Currency;
using App.Core.Notifications;
using App.Core.SkipIt;
using Common.Advertisement;
using Common.Analytics;
using Core.Canvases;

namespace App.Core.Businesses;

/// <summary>The services that every business uses; businesses are plain objects, so nothing is injected into them.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class ControllersContainer : Component
{
    [field: Inject] public ConfigLoader ConfigLoader { get; private set; } = null!;
    [field: Inject] public AssetLoader AssetLoader { get; private set; } = null!;
    [field: Inject] public BusinessesController BusinessesController { get; private set; } = null!;
    [field: Inject] public PopupCanvas PopupCanvas { get; private set; } = null!;
    [field: Inject] public IEventManager EventManager { get; private set; } = null!;
    [field: Inject] public IWindowsManager WindowsManager { get; private set; } = null!;
    [field: Inject] public SoftCurrencyController SoftCurrencyController { get; private set; } = null!;
    [field: Inject] public AdsController AdsController { get; private set; } = null!;
    [field: Inject] public IBusinessNotificationsScheduler NotificationsScheduler { get; private set; } = null!;
    [field: Inject] public InterstitialController InterstitialController { get; private set; } = null!;
    [field: Inject] public IAnalyticsEventsBusiness AnalyticsEventsBusiness { get; private set; } = null!;
    [field: Inject] public WindowCreator WindowCreator { get; private set; } = null!;

    [field: Inject] public PaidShortcut Shortcut { get; private set; } = null!;
}

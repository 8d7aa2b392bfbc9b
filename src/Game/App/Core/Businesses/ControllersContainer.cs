using App.Core.Currency;
using App.Core.Notifications;
using App.Core.SkipIt;
using App.Core.UI.Utility;
using Common.Advertisement;
using Common.Analytics;
using Core.Canvases;

namespace App.Core.Businesses;

/// The services that every business uses; businesses are plain objects, so nothing is injected into them.
public sealed class ControllersContainer
{
    public required ConfigLoader ConfigLoader { get; init; }
    public required AssetLoader AssetLoader { get; init; }
    public required BusinessesController BusinessesController { get; init; }
    public required PopupCanvas PopupCanvas { get; init; }
    public required IEventManager EventManager { get; init; }
    public required IWindowsManager WindowsManager { get; init; }
    public required SoftCurrencyController SoftCurrencyController { get; init; }
    public required AdsController AdsController { get; init; }
    public required IBusinessNotificationsScheduler NotificationsScheduler { get; init; }
    public required InterstitialController InterstitialController { get; init; }
    public required IAnalyticsEventsCommon AnalyticsEventsCommon { get; init; }
    public required IAnalyticsEventsBusiness AnalyticsEventsBusiness { get; init; }
    public required SkipItCurrencyController SkipItCurrencyController { get; init; }
    public required WindowCreator WindowCreator { get; init; }
    public required IconController IconController { get; init; }

    public PaidShortcut Shortcut => new(SkipItCurrencyController, AdsController, AnalyticsEventsCommon);
}

using App.Core.Alerts;
using App.Core.Clicker.Data;
using App.Core.Clicker.Dto;
using App.Core.Currency;

namespace App.Core.Clicker.Controller;

/// <summary>Counts what can be done on the income screen right now, for its tab's badge.</summary>
public sealed class ClickerAvailableAlertController(
    IReadOnlyList<IClickerAvailableAlertContainer> containers, IEventManager eventManager, SoftCurrencyController money,
    ClickerData data, IClickerConfig config, AlertBadge badge)
{
    public void UpdateAvailableAlertStatuses()
    {
        var canUpgrade = data.Level < config.Levels.Count - 1
            && money.IsEnough(config.Levels[data.Level].PriceInCents);
        badge.TrySetAvailableAlertStatus(canUpgrade, 0);

        var count = canUpgrade ? 1 : 0;
        foreach (var container in containers)
            if (container.UpdateAvailableAlerts()) count++;
        eventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(new AvailableAlertInfo(ClickerController.FeatureName, count));
    }
}

using App.Core.Alerts;

namespace App.Core.Clicker.Controller;

/// <summary>Counts what can be done on the income screen right now, for its tab's badge.</summary>
public sealed class ClickerAvailableAlertController(
    IReadOnlyList<IClickerAvailableAlertContainer> containers, IEventManager eventManager, ClickerController clicker, AlertBadge badge)
{
    public void UpdateAvailableAlertStatuses()
    {
        var canUpgrade = clicker.IsReadyUpgrade;
        badge.TrySetAvailableAlertStatus(canUpgrade, 0);

        var count = canUpgrade ? 1 : 0;
        foreach (var container in containers)
            if (container.UpdateAvailableAlerts()) count++;
        eventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(new AvailableAlertInfo(ClickerController.FeatureName, count));
    }
}

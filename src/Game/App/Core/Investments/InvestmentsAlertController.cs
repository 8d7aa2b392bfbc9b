using App.Core.Alerts;

namespace App.Core.Investments;

/// <summary>The marks of the markets on their tabs, and all together on the investments tab.</summary>
public sealed class InvestmentsAlertController(
    IReadOnlyList<IInvestmentsNewAlertContainer> newAlertContainers,
    IReadOnlyList<IInvestmentsAvailableAlertHandler> availableAlertHandlers,
    IEventManager eventManager,
    AlertTabs tabs)
{
    public void UpdateAlertStatuses()
    {
        UpdateNewAlertStatuses();
        UpdateAvailableAlertStatuses();
    }

    public void UpdateNewAlertStatuses() => tabs.ShowNew(InvestmentsController.FeatureName, newAlertContainers, eventManager);

    private void UpdateAvailableAlertStatuses()
    {
        var sum = 0;
        foreach (var handler in availableAlertHandlers)
        {
            var count = handler.GetAvailableAlertCount(isForceOpen: false);
            tabs.SetAvailableAlertStatus(handler.AlertName, count);
            sum += count;
        }
        eventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(new AvailableAlertInfo(InvestmentsController.FeatureName, sum));
    }
}

namespace App.Core.Alerts;

/// <summary>The badges of one screen's tabs, by name. A name without a tab is ignored.</summary>
public sealed class AlertTabs : Dictionary<string, AlertBadge>
{
    public void SetNewAlertStatus(string name, bool isActive) => this.GetValueOrDefault(name)?.SetNewAlertStatus(isActive);
    public void SetAvailableAlertStatus(string name, int count) => this.GetValueOrDefault(name)?.TrySetAvailableAlertStatus(count > 0, 0);

    /// <summary>Marks each container's tab, and the tab of the main canvas that leads to the `screen`.</summary>
    public void ShowNew(string screen, IEnumerable<INewAlertContainer> containers, IEventManager eventManager)
    {
        var isAnyNew = false;
        foreach (var container in containers)
        {
            var isNew = container.GetNewAlertStatus();
            SetNewAlertStatus(container.AlertName, isNew);
            isAnyNew |= isNew;
        }
        eventManager.TriggerEvent<SetMainCanvasNewAlertStatusSignal, NewAlertInfo>(new NewAlertInfo(screen, isAnyNew));
    }
}

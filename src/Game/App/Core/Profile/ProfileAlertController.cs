/*
 * Sends the state of the profile's alerts to its tab, new and available ones separately. The
 * containers are asked again on every call and nothing is remembered between calls, so callers
 * decide when the marks are refreshed.
 */
using App.Core.Alerts;

namespace App.Core.Profile;

/// <summary>The marks on the profile's parts, and all together on its tab.</summary>
public sealed class ProfileAlertController(
    IReadOnlyList<IProfileNewAlertContainer> newAlertContainers,
    IReadOnlyList<IProfileAvailableAlertContainer> availableAlertContainers,
    IEventManager eventManager,
    AlertTabs tabs)
{
    private const string TabName = "Profile";

    public void UpdateAlertStatuses()
    {
        UpdateNewAlertStatuses();
        UpdateAvailableAlertStatuses();
    }

    public void UpdateNewAlertStatuses() => tabs.ShowNew(TabName, newAlertContainers, eventManager);

    /// <summary>
    /// Counts the containers that have something available, not the things in them: containers with
    /// 3, 0 and 2 alerts give 2.
    /// </summary>
    public void UpdateAvailableAlertStatuses() => eventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(
        new AvailableAlertInfo(TabName, availableAlertContainers.Count(container => container.GetAvailableAlertCount() > 0)));
}

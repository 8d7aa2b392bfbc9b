using App.Core.Alerts;
using App.Core.Cards;

namespace App.Core.Profile;

/// <summary>The marks on the profile's parts, and all together on its tab.</summary>
public sealed class ProfileAlertController(
    IReadOnlyList<IProfileNewAlertContainer> newAlertContainers,
    IReadOnlyList<IProfileAvailableAlertContainer> availableAlertContainers,
    IEventManager eventManager,
    ProfileWindow window)
{
    private const string TabName = "Profile";

    public void UpdateAlertStatuses()
    {
        UpdateNewAlertStatuses();
        UpdateAvailableAlertStatuses();
    }

    public void UpdateNewAlertStatuses()
    {
        var isAnyActive = false;
        foreach (var container in newAlertContainers)
        {
            var isActive = container.GetNewAlertStatus();
            if (container is CardsController) window.SetNewAlertStatus(CardsConstants.FeatureName, isActive);
            isAnyActive |= isActive;
        }
        eventManager.TriggerEvent<SetMainCanvasNewAlertStatusSignal, NewAlertInfo>(new NewAlertInfo(TabName, isAnyActive));
    }

    public void UpdateAvailableAlertStatuses() => eventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(
        new AvailableAlertInfo(TabName, availableAlertContainers.Count(container => container.GetAvailableAlertCount() > 0)));
}

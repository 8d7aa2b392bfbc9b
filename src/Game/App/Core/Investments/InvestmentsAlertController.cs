using App.Core.Alerts;
using App.Core.Investments.Crypto;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;

namespace App.Core.Investments;

/// <summary>The marks of the markets on their tabs, and all together on the investments tab.</summary>
public sealed class InvestmentsAlertController(
    IReadOnlyList<IInvestmentsNewAlertContainer> newAlertContainers,
    IReadOnlyList<IInvestmentsAvailableAlertHandler> availableAlertHandlers,
    IEventManager eventManager,
    InvestmentsView view)
{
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
            view.SetNewAlertStatus(NameOf(container), isActive);
            isAnyActive |= isActive;
        }
        eventManager.TriggerEvent<SetMainCanvasNewAlertStatusSignal, NewAlertInfo>(new NewAlertInfo(InvestmentsController.FeatureName, isAnyActive));
    }

    private void UpdateAvailableAlertStatuses()
    {
        var sum = 0;
        foreach (var handler in availableAlertHandlers)
        {
            var count = handler.GetAvailableAlertCount(isForceOpen: false);
            view.SetAvailableAlertStatus(NameOf(handler), count);
            sum += count;
        }
        eventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(new AvailableAlertInfo(InvestmentsController.FeatureName, sum));
    }

    private static string NameOf(object market) => market switch
    {
        StocksController => "Stocks",
        EstateController => "Estate",
        CryptoController => "Crypto",
        _ => "",
    };
}

namespace App.Core.Alerts;

// What a feature implements so that its marks count on the tab it belongs to.

public interface IProfileNewAlertContainer { bool GetNewAlertStatus(); }
public interface IProfileAvailableAlertContainer { int GetAvailableAlertCount(); }
public interface IItemsNewAlertContainer { bool GetNewAlertStatus(); }
public interface IItemNewAlertStatus { bool GetItemNewAlertStatus(string itemGroup, string itemName); }
public interface IInvestmentsNewAlertContainer { bool GetNewAlertStatus(); }
public interface IInvestmentsAvailableAlertHandler { int GetAvailableAlertCount(bool isForceOpen); }
public interface IClickerAvailableAlertContainer { bool UpdateAvailableAlerts(); }
public interface IBusinessAvailableAlertHandler { int UpdateAvailableAlerts(); }
public interface IAvailableAlertController { int GetAvailableAlertCount(); }

public interface IMergeBusinessNewAlertContainer : INewAlertCondition
{
    string Category { get; }
    AlertBadge AlertBadge { get; }
}

namespace App.Core.Alerts;

// What a feature implements so that its marks count on the tab it belongs to.

public interface IAlertContainer
{
    /// <summary>The name of its tab in the window.</summary>
    string AlertName { get; }
}

public interface INewAlertContainer : IAlertContainer { bool GetNewAlertStatus(); }
public interface IProfileNewAlertContainer : INewAlertContainer;
public interface IItemsNewAlertContainer : INewAlertContainer;
public interface IInvestmentsNewAlertContainer : INewAlertContainer;

public interface IProfileAvailableAlertContainer { int GetAvailableAlertCount(); }
public interface IInvestmentsAvailableAlertHandler : IAlertContainer { int GetAvailableAlertCount(bool isForceOpen); }
public interface IClickerAvailableAlertContainer { bool UpdateAvailableAlerts(); }
public interface IBusinessAvailableAlertHandler { int UpdateAvailableAlerts(); }
public interface IAvailableAlertController { int GetAvailableAlertCount(); }

public interface IMergeBusinessNewAlertContainer : INewAlertCondition
{
    string Category { get; }
    AlertBadge AlertBadge { get; }
}

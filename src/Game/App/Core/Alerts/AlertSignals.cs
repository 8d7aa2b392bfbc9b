namespace App.Core.Alerts;

/// <summary>Whether a tab of the main canvas has something new. The name is the tab's.</summary>
public sealed record NewAlertInfo(string Name, bool IsActive);
/// <summary>How much can be done now behind a tab of the main canvas.</summary>
public sealed record AvailableAlertInfo(string Name, int Count);
public sealed class SetMainCanvasNewAlertStatusSignal : ISignal<NewAlertInfo>;
public sealed class SetMainCanvasAvailableAlertStatusSignal : ISignal<AvailableAlertInfo>;

// Each asks the feature of that name to look at its marks again.
public sealed class UpdateBusinessAvailableAlertSignal : ISignal<IBusinessAvailableAlertHandler>;
public sealed class UpdateBusinessesAlertsSignal;
public sealed class UpdateClickerAvailableAlertSignal;
public sealed class UpdateEstateAvailableAlertSignal;
public sealed class UpdateInvestmentsNewAlertStatusSignal;
public sealed class UpdateItemsNewAlertStatusSignal;
public sealed class UpdateProfileNewAlertStatusSignal;
public sealed class UpdateProfileAvailableAlertSignal;

/// <summary>Carries the category, whose mark was seen.</summary>
public sealed class MergeBusinessPanelClickSignal : ISignal<string>;

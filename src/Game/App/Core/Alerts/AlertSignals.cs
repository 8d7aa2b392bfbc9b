namespace App.Core.Alerts;

/// Whether a tab of the main canvas has something new. The name is the tab's.
public sealed record NewAlertInfo(string Name, bool IsActive);
/// How much can be done now behind a tab of the main canvas.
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

/// Carries the category, whose mark was seen.
public sealed class MergeBusinessPanelClickSignal : ISignal<string>;

namespace App.Core.Alerts;

/// Whether a tab of the main canvas has something new. The name is the tab's.
public sealed record NewAlertInfo(string Name, bool IsActive);
/// How much can be done now behind a tab of the main canvas.
public sealed record AvailableAlertInfo(string Name, int Count);

/// [NewAlertInfo]
public sealed class SetMainCanvasNewAlertStatusSignal : TemplateEvents.ISignal<global::App.Core.Alerts.NewAlertInfo>;
/// [AvailableAlertInfo]
public sealed class SetMainCanvasAvailableAlertStatusSignal : TemplateEvents.ISignal<global::App.Core.Alerts.AvailableAlertInfo>;

// Each asks the feature of that name to look at its marks again.
/// [IBusinessAvailableAlertHandler]
public sealed class UpdateBusinessAvailableAlertSignal : TemplateEvents.ISignal<global::App.Core.Alerts.IBusinessAvailableAlertHandler>;
/// [string: the category]
public sealed class MergeBusinessPanelClickSignal : TemplateEvents.ISignal<string>;
public sealed class UpdateBusinessesAlertsSignal;
public sealed class UpdateClickerAvailableAlertSignal;
public sealed class UpdateEstateAvailableAlertSignal;
public sealed class UpdateInvestmentsNewAlertStatusSignal;
public sealed class UpdateItemsNewAlertStatusSignal;
public sealed class UpdateProfileNewAlertStatusSignal;
public sealed class UpdateProfileAvailableAlertSignal;

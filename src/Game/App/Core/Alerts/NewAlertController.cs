namespace App.Core.Alerts;

/// <summary>The "new" marks of one feature, by name.</summary>
public sealed class NewAlertController(IReadOnlyDictionary<string, INewAlertDataController> newAlertDataControllers)
{
    /// <summary>Whether any of the marks was on when they were last looked through.</summary>
    public bool IsAnyNewAlertActive { get; private set; }

    public void Init() => UpdateAlertNewEntitiesStatuses();

    public void UpdateAlertNewEntitiesStatuses()
    {
        foreach (var alert in newAlertDataControllers.Values) alert.UpdateAlertNewEntitiesStatus();
    }

    public bool GetNewAlertStatuses()
    {
        IsAnyNewAlertActive = false;
        foreach (var alert in newAlertDataControllers.Values) IsAnyNewAlertActive |= Update(alert);
        return IsAnyNewAlertActive;
    }

    public bool GetNewAlertStatus(string name) => newAlertDataControllers.TryGetValue(name, out var alert) && Update(alert);

    public void SetAlertStatusOnClick(string name)
    {
        if (newAlertDataControllers.TryGetValue(name, out var alert)) alert.SetAlertClickConditionStatus();
    }

    public Result<INewAlertDataController> GetNewAlertDataController(string name) =>
        new(newAlertDataControllers.GetValueOrDefault(name), newAlertDataControllers.ContainsKey(name));

    private static bool Update(INewAlertDataController alert)
    {
        var status = alert.UpdateAlertStatus();
        alert.UpdateAlertViews();
        return status;
    }
}

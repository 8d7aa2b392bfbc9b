namespace App.Core.Alerts;

/// <summary>Condition of a "new" mark.</summary>
public interface INewAlertCondition
{
    bool IsConditionMet();
}

/// <summary>Met once somebody says so. What was said last survives a restart.</summary>
public sealed class NewAlertBoolCondition(NewAlertBoolConditionContainer container) : INewAlertCondition
{
    public NewAlertBoolConditionContainer Container { get; } = container;
    public bool IsConditionMet() => Container.ConditionStatus;
}

public sealed class NewAlertBoolConditionContainer
{
    public bool ConditionStatus { get; private set; }
    public void SetConditionStatus(bool isMet) => ConditionStatus = isMet;
}

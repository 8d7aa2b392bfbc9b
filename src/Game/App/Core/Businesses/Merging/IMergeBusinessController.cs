namespace App.Core.Businesses;

/// <summary>The merger that leads to one kind.</summary>
public interface IMergeBusinessController
{
    void Init(ChooseMergeBusinessWindow chooseMergeBusinessWindow);
    void CreatePanel(Node parent);
    /// <summary>The merge screen was opened.</summary>
    void AfterOpen();
}

public sealed class OpenMergeBusinessesSignal;
/// <summary>The player picked another business for a merger.</summary>
public sealed class ChooseMergeBusinessSignal : ISignal<ChooseMergeBusinessInfo>;
public sealed record ChooseMergeBusinessInfo(IBusiness Business, IMergeBusinessController Controller, MergeCondition Condition);

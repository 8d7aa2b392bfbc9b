namespace App.Core.Businesses;

/// The merger that leads to one kind.
public interface IMergeBusinessController
{
    void Init(ChooseMergeBusinessWindow chooseMergeBusinessWindow);
    void CreatePanel(Node parent);
    /// The merge screen was opened.
    void AfterOpen();
}

public sealed class OpenMergeBusinessesSignal;
/// The player picked another business for a merger.
public sealed class ChooseMergeBusinessSignal : ISignal<ChooseMergeBusinessInfo>;
public sealed record ChooseMergeBusinessInfo(IBusiness Business, IMergeBusinessController Controller, MergeCondition Condition);

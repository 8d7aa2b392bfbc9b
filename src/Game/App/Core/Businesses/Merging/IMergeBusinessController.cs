namespace App.Core.Businesses;

/// <summary>The merger that leads to one kind.</summary>
public interface IMergeBusinessController
{
    void Init(ChooseMergeBusinessWindow chooseMergeBusinessWindow);
    void CreatePanel(Node parent);
    /// <summary>The merge screen was opened.</summary>
    void AfterOpen();
}

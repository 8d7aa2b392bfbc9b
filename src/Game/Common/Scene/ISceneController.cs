namespace Common.Scene;

/// <summary>Tells whether the start scene runs. Nobody asks, and the answer is always no.</summary>
public interface ISceneController
{
    bool IsStartNow { get; }
}

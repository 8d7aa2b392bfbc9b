namespace Common.Scene;

/// Tells whether the start scene runs. Nobody asks, and the answer is always no.
public interface ISceneController
{
    bool IsStartNow { get; }
}

namespace Common.Scene;

public interface ISceneController
{
    bool IsStartNow { get; }
}

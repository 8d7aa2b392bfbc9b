namespace Common.Scene;

/// <summary>Tells whether the start scene runs, in which no ad may come. It is over before anybody asks, so the answer is always no.</summary>
public interface ISceneController
{
    bool IsStartNow { get; }
}

namespace App.Core.SceneManagers;

/// <summary>The one component of each scene that starts all others.</summary>
public interface ISceneStartManager
{
    void ShowOrderedControllers();
    IReadOnlyList<IControlEntity> GetControlEntities();
    void RestartPreviousStage();
}

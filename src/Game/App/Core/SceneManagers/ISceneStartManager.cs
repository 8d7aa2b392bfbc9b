namespace App.Core.SceneManagers;

/// The one component of each scene that starts all others.
public interface ISceneStartManager
{
    void ShowOrderedControllers();
    IReadOnlyList<IControlEntity> GetControlEntities();
    void RestartPreviousStage();
}

using App.Core.SceneManagers.CoreScene;
using App.Core.SceneManagers.StartScene;
using Core.Scene;

namespace App;

/// Puts a running game together.
public static class QuorviGame
{
    /// The first frame begins the start scene.
    public static Runtime Start(IHost host)
    {
        var runtime = new Runtime(host);
        runtime.Scenes.Define(SceneNames.Start, () => SceneContents.Build(SceneNames.Start, new StartSceneManager()));
        runtime.Scenes.Define(SceneNames.Core, () => SceneContents.Build(SceneNames.Core, new CoreSceneManager()));
        runtime.Scenes.Load(SceneNames.Start);
        return runtime;
    }
}

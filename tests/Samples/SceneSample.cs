/*
 * Defines a scene of its own, loads it, and after 3 seconds presses the button that leads out of
 * it. Tell reports the active scene and its number of roots before the load, inside the new scene,
 * and after the way back.
 */
using App.Core.SceneManagers.MetaScene;
using Core.HivornControllers;
using Core.Scene;
using Engine;
using Hivorn;
using Utils.PelmoTimerSystem.External.TimerManagers;

namespace Samples;

/// <summary>A third scene, and the way from there back into the game.</summary>
public sealed class SceneSample() : GameSample("A scene is a list of objects. Its manager starts them in the stages that their classes name.")
{
    private const string Scene = "MetaScene";

    [Inject] private SceneController m_scenes = null!;

    protected override void OnCreated()
    {
        // The parent is the canvas that stands as root in the scene; it has to survive, or the
        // load would take the sample and its waiting calls with it.
        Node.Parent!.SurviveSceneLoads();
        Game.Scenes.Define(Scene, () =>
        [
            new MetaSceneManager().Node, new HivornSecondaryController().Node, new TimerCoroutineManager().Node,
            new Canvas(order: 2).Node.Holding(new MetaTransitButtonController().Node.At(0.5f, 0.5f)),
        ]);
        Tell();
        m_scenes.LoadScene(Scene);
        CallLater(() =>
        {
            Tell();
            Game.Scenes.FindAll<MetaTransitButtonController>().First().Node.Get<Button>()!.Press();
        }, 3);
        CallLater(Tell, 6);
    }

    private void Tell() => Say($"here is {m_scenes.ActiveScene}, with {Game.Scenes.Roots.Count} objects");
}

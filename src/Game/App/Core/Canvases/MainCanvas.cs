using Core.Canvases.Signals;
using Core.SceneManagers.MetaScene.Phases;

namespace Core.Canvases;

/// <summary>Holds the game's screens.</summary>
[ComponentBean]
[Stage(typeof(StartSceneInitPhase), -10), Stage(typeof(MetaSceneInitPhase), -10), Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class MainCanvas() : SceneCanvas(CanvasOrder.Main)
{
    protected override void OnSafeAreaChanged() => m_EventManager.TriggerEvent<MainCanvasChangedSignal>();
}

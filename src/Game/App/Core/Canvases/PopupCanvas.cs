using Core.Canvases.Signals;
using Core.SceneManagers.MetaScene.Phases;

namespace Core.Canvases;

/// <summary>Holds every window, popup and overlay.</summary>
[ComponentBean]
[Stage(typeof(StartSceneInitPhase), -10), Stage(typeof(MetaSceneInitPhase), -10), Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class PopupCanvas() : SceneCanvas(CanvasOrder.Popup)
{
    protected override void OnSafeAreaChanged() => m_EventManager.TriggerEvent<PopupCanvasChangedSignal>();
}

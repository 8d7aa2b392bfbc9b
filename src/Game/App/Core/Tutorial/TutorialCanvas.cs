using Core.Canvases;
using Core.SceneManagers.MetaScene.Phases;

namespace App.Core.Tutorial;

/// <summary>Holds the hints, over every window.</summary>
[ComponentBean]
[Stage(typeof(StartSceneInitPhase), -10), Stage(typeof(MetaSceneInitPhase), -10), Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class TutorialCanvas() : SceneCanvas(CanvasOrder.Tutorial);

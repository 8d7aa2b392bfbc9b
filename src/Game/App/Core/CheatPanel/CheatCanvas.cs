using Core.Canvases;

namespace App.Core.CheatPanel.Runtime;

/// <summary>Holds the developers' button and panel, over all that belongs to the game.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class CheatCanvas() : SceneCanvas(CanvasOrder.Developer);

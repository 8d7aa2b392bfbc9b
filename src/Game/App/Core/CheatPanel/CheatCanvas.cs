using Core.Canvases;

namespace App.Core.CheatPanel.Runtime;

/// Holds the developers' button and panel, over all that belongs to the game.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class CheatCanvas() : SceneCanvas(CanvasOrder.Developer);

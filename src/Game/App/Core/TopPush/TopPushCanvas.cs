using Core.Canvases;

namespace App.Core.TopPush;

/// Holds the banners, over every window.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class TopPushCanvas() : SceneCanvas(CanvasOrder.TopPush);

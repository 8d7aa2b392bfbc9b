using Core.Canvases;

namespace App.Core.TopPush;

/// Holds the banners, over every window.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class TopPushCanvas() : SceneCanvas(CanvasOrder.TopPush)
{
    /// For developers.
    public void InvokeTestPush() => EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig("Push Title", "Push Description", null));
}

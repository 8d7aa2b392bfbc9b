using Core.Canvases;

namespace App.Core.TopPush;

/// <summary>Holds the banners, over every window.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -10)]
public sealed class TopPushCanvas() : SceneCanvas(CanvasOrder.TopPush)
{
    /// <summary>Shows a banner for developers.</summary>
    public void InvokeTestPush() =>
        EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig("Push Title", "Push Description", null));
}

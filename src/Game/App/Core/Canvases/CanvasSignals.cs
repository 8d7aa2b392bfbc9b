namespace Core.Canvases.Signals;

// The room that the ad banner leaves on a canvas has changed.
public sealed class MainCanvasChangedSignal;
public sealed class PopupCanvasChangedSignal;

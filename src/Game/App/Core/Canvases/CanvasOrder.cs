namespace Core.Canvases;

/// <summary>What lies over what: one canvas each.</summary>
public static class CanvasOrder
{
    public const int Main = 0, Popup = 10, TopPush = 20, Tutorial = 30, Loader = 40, Developer = 50, Break = 60;
}

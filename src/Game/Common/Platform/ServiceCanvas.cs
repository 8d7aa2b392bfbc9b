using Core.Canvases;

namespace Common.Platform;

/// <summary>The layer above everything else, for the screens that come from outside the game. It stays when the scene changes.</summary>
internal static class ServiceCanvas
{
    private sealed class Layer { public Node? Node; }

    /// <summary>The layer has something to show.</summary>
    public static bool IsInUse => Runtime.Current.State<Layer>().Node is { } layer && layer.Alive() && layer.Children.Any(child => child.ActiveSelf);

    public static Node Current
    {
        get
        {
            var layer = Runtime.Current.State<Layer>();
            if (layer.Node.Alive()) return layer.Node!;
            layer.Node = new Canvas(CanvasOrder.Break) { Name = "ServiceCanvas" }.Node;
            Runtime.Current.Scenes.AddRoot(layer.Node);
            layer.Node.SurviveSceneLoads();
            return layer.Node;
        }
    }
}

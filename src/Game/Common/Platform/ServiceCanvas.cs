using Core.Canvases;


namespace Common.Platform;

/// The layer above everything else, for the screens that come from outside the game. It stays when the scene changes.
internal static class ServiceCanvas
{
    private sealed class Layer { public Node? Node; }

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

using Core.Canvases;

namespace App.Core.Loader;

public sealed partial class CoreLoaderView
{
    private readonly AlphaGroup m_CanvasGroup;

    public CoreLoaderView()
    {
        Node.Attach(new Canvas(CanvasOrder.Loader));
        m_CanvasGroup = Node.Attach(new AlphaGroup());
        // What lies below cannot be tapped yet, and is not drawn.
        Node.Attach(new Image { Color = Surround.Color, CatchesTaps = true });
        Node.Add(new StartPicture(1));
    }
}

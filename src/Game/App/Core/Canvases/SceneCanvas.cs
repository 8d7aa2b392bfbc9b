using App.Core.UI;

namespace Core.Canvases;

/// A layer of the screen. What hangs under `GetTransform` keeps clear of the ad banner.
public abstract class SceneCanvas : Component, IControlEntity
{
    private readonly Canvas m_Canvas;
    private readonly SafeArea m_SafeArea;

    protected SceneCanvas(int order)
    {
        m_Canvas = Node.Attach(new Canvas(order));
        m_SafeArea = Node.Add(new SafeArea());
    }

    public Node GetTransform() => m_SafeArea.Node;
    public Canvas GetCanvas() => m_Canvas;
}

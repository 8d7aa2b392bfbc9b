using System.Numerics;

namespace App.Core.Windows;

/// <summary>The object of a window, as animations move it. Remembers where it stood at first.</summary>
public sealed class ObjectAnimatableEntity
{
    private readonly AlphaGroup m_Group;
    private readonly Vector2 m_DefaultPosition, m_DefaultScale;
    private readonly float m_DefaultAlpha;

    public ObjectAnimatableEntity(Node node)
    {
        Node = node;
        m_Group = node.Get<AlphaGroup>() ?? node.Attach(new AlphaGroup());
        (m_DefaultPosition, m_DefaultScale, m_DefaultAlpha) = (Position, Scale, Alpha);
    }

    public static ObjectAnimatableEntity? Of(IWindowGraphics graphics)
    {
        var node = graphics is CustomWindowGraphics custom ? custom.Node : (graphics as Component)?.Node;
        return node.Alive() ? new ObjectAnimatableEntity(node) : null;
    }

    public Node Node { get; }
    public Vector2 Position { get => Node.AnchoredPosition; set => Node.AnchoredPosition = value; }
    public Vector2 Scale { get => Node.LocalScale; set => Node.LocalScale = value; }
    public float Rotation { get => Node.Rotation; set => Node.Rotation = value; }
    public float Alpha { get => m_Group.Alpha; set => m_Group.Alpha = value; }

    public bool HearsTaps { set => m_Group.Interactable = value; }

    public void SetDefaultProperties() => (Position, Scale, Alpha) = (m_DefaultPosition, m_DefaultScale, m_DefaultAlpha);
    public void ToForeground() => Node.SetLast();

    /// <summary>Opened again, a window begins at its beginning. A map stays where it is.</summary>
    public void ScrollToTop()
    {
        if (!Node.Alive()) return;
        foreach (var scroll in Node.GetAllInChildren<ScrollView>())
            if (scroll is not PinchScrollRect) scroll.NormalizedPosition = new Vector2(0, 1);
    }
}

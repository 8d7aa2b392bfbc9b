namespace Engine;

/// <summary>Cuts what hangs below at the edges of its rectangle, for the eye and for taps.</summary>
public sealed class Mask : Component
{
    private Edges m_padding;
    private float m_radius;
    private Node? m_content;

    public Edges Padding { get => m_padding; set { m_padding = value; Node.PictureChanged(); } }
    public float Radius { get => m_radius; set { m_radius = value; Node.PictureChanged(); } }
    /// <summary>Object that has to be higher than the mask for anything to be cut.</summary>
    public Node? Content { get => m_content; set { m_content = value; Node.PictureChanged(); } }

    internal bool Cuts => m_content == null || m_content.Height > Node.Height + 0.5f;
}

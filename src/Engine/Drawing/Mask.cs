namespace Engine;

/// Cuts what hangs below at the edges of its rectangle, for the eye and for taps.
public sealed class Mask : Component
{
    private Edges m_padding;
    private float m_radius;

    public Edges Padding { get => m_padding; set { m_padding = value; Node.PictureChanged(); } }
    public float Radius { get => m_radius; set { m_radius = value; Node.PictureChanged(); } }
}

namespace Utils;

/// <summary>Progress around a circle. What hangs in the container goes round with its end.</summary>
public sealed class CircleFill : Component
{
    private readonly Image m_ProgressImage;
    private readonly Node m_RotateContainer;

    public CircleFill(Sprite ring, params ReadOnlySpan<Node> goRound)
    {
        m_ProgressImage = Node.Attach(new Image { Sprite = ring, FillKind = ImageFill.Radial, FillAmount = 0 });
        m_RotateContainer = Node.Add(new Node("RotateContainer").Fills().Holding(goRound));
    }

    /// <summary>Fills the circle from 0 to 100.</summary>
    public void SetValue(float percent)
    {
        m_ProgressImage.FillAmount = percent / 100;
        m_RotateContainer.Rotation = -360 * m_ProgressImage.FillAmount;
    }
}

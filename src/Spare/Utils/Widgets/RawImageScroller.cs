namespace Utils;

/// <summary>A background that moves on without end.</summary>
public sealed class RawImageScroller : Component, IEndlessMovement
{
    private readonly RawImage m_RawImage;

    public RawImageScroller(Sprite texture) => m_RawImage = Node.Attach(new RawImage { Texture = texture });

    public bool IsHorizontal { get; init; } = true;
    /// <summary>The speed in widths or heights of the texture a second.</summary>
    public float Speed { get; init; } = -1;

    void IEndlessMovement.Move(float seconds)
    {
        var (rect, moved) = (m_RawImage.TextureRect, Speed * seconds);
        m_RawImage.TextureRect = IsHorizontal ? rect with { X = (rect.X + moved) % 1 } : rect with { Y = (rect.Y + moved) % 1 };
    }
}

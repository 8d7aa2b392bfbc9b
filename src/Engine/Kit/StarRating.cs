namespace Engine;

/// <summary>Stars to be tapped: as many are lit as the player gives.</summary>
public sealed class StarRating : Component
{
    private readonly Image[] m_stars;
    private int m_value;

    public StarRating(int count, float side)
    {
        Node.Named("Stars").Attach(new Line(Axis.Horizontal) { AlignAlong = Align.Center, AlignAcross = Align.Center });
        m_stars = new Image[count];
        for (var i = 0; i < count; i++)
        {
            var stars = i + 1;
            var star = Node.Add(Kit.Picture(out m_stars[i], new StarSprite(false), side).Named($"Star {stars}"));
            m_stars[i].CatchesTaps = true;
            star.Attach(new Button()).OnClick.Add(() => Value = stars);
        }
    }

    public Listeners<int> OnChanged { get; } = new();

    /// <summary>Stars that the player has chosen; 0 until then.</summary>
    public int Value
    {
        get => m_value;
        set
        {
            if (m_value == value) return;
            m_value = value;
            for (var i = 0; i < m_stars.Length; i++) m_stars[i].Sprite = new StarSprite(i < value);
            OnChanged.Raise(value);
        }
    }
}

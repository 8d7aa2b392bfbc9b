namespace Utils;

/// <summary>The pages stand in a scroll view, at equal distances from its start to its end.</summary>
public sealed class ScrollRectImageCarousel(ScrollView scrollRect) : ImageCarousel
{
    protected override float Position
    {
        get => scrollRect.HorizontalPosition * (PageCount - 1);
        set => scrollRect.HorizontalPosition = PageCount > 1 ? value / (PageCount - 1) : 0;
    }
}

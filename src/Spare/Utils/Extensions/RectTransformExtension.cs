namespace Utils;

/// <summary>One side of an object's place and size at a time.</summary>
public static class RectTransformExtension
{
    public static void SetSizeX(this Node rect, float value) => rect.SizeDelta = rect.SizeDelta with { X = value };
    public static void SetSizeY(this Node rect, float value) => rect.SizeDelta = rect.SizeDelta with { Y = value };
    public static void AddSizeX(this Node rect, float value) => rect.SetSizeX(rect.SizeDelta.X + value);
    public static void AddSizeY(this Node rect, float value) => rect.SetSizeY(rect.SizeDelta.Y + value);
    public static void SetAnchoerdPosX(this Node rect, float value) => rect.AnchoredPosition = rect.AnchoredPosition with { X = value };
    public static void SetAnchoerdPosY(this Node rect, float value) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value };

    /// <summary>The rectangle on the screen, from its lower left to its upper right corner.</summary>
    public static Rect GetWorldRect(this Node rect)
    {
        var (min, max) = (rect.WorldCorners()[0], rect.WorldCorners()[2]);
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}

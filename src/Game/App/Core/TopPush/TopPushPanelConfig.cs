using SkiaSharp;

namespace App.Core.TopPush;

/// <summary>One banner at the top of the screen.</summary>
public sealed record TopPushPanelConfig(
    string Title,
    string Description,
    Sprite? Icon,
    Action? ClickCallback = null,
    bool IsDone = true,
    Action? HideCallback = null,
    bool ShowCheckmark = true)
{
    public SKColor DescriptionColor { get; private set; } = new(0, 255, 133);

    public TopPushPanelConfig SetDescriptionColor(SKColor color)
    {
        DescriptionColor = color;
        return this;
    }
}
public sealed class ShowTopPushPanelSignal : ISignal<TopPushPanelConfig>;

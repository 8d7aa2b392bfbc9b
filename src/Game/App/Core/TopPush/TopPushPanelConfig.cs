using System.Numerics;
using SkiaSharp;

namespace App.Core.TopPush;

/// One banner at the top of the screen.
public sealed record TopPushPanelConfig(
    string Title,
    string Description,
    Sprite? Icon,
    Action? ClickCallback = null,
    bool IsDone = true,
    Action? HideCallback = null,
    bool ShowCheckmark = true)
{
    /// Money that came: it counts up in large figures, below the balance, and takes the place of the description.
    public BigInteger? Sum { get; init; }
    /// A word in the corner.
    public string Note { get; init; } = "";

    public SKColor DescriptionColor { get; private set; } = new(0, 255, 133);

    public TopPushPanelConfig SetDescriptionColor(SKColor color)
    {
        DescriptionColor = color;
        return this;
    }
}
public sealed class ShowTopPushPanelSignal : ISignal<TopPushPanelConfig>;

using System.Numerics;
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
    /// <summary>A sum that the player got. It stands in large figures below the balance, in place of the description.</summary>
    public BigInteger? Sum { get; init; }
    /// <summary>A word in the corner.</summary>
    public string Note { get; init; } = "";
    /// <summary>The screen that it answers on: it goes with that.</summary>
    public Node? Screen { get; init; }

    public SKColor DescriptionColor { get; private set; } = new(0, 255, 133);

    public TopPushPanelConfig SetDescriptionColor(SKColor color)
    {
        DescriptionColor = color;
        return this;
    }
}
public sealed class ShowTopPushPanelSignal : ISignal<TopPushPanelConfig>;

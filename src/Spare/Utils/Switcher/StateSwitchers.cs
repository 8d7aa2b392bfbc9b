/*
 * Binds a list of values, the first for state 0, to one property of a target, with a class for
 * each kind of property. Setting `State` clamps the number to the list and passes the value found
 * there to the lambda given to the base class, which writes it to the target. Construction writes
 * nothing, so the target keeps its look until a state is set. Each list needs at least one value,
 * since an empty one makes `MaxState` -1 and the clamp throws.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Utils;

// What the parts of a view usually switch.

public sealed class CanvasGroupSwitcher(AlphaGroup target, params float[] alphas) : StateSwitcher<float>(alpha => target.Alpha = alpha, alphas);
public sealed class StateObjectSwitcher(Node target, params bool[] active) : StateSwitcher<bool>(target.SetActive, active);
public sealed class StateButtonInteractableSwitcher(Control target, params bool[] interactable)
    : StateSwitcher<bool>(value => target.Interactable = value, interactable);
public sealed class StateImageSwitcher(Image target, params Sprite?[] sprites) : StateSwitcher<Sprite?>(sprite => target.Sprite = sprite, sprites);
public sealed class StateImageColorSwitcher(Image target, params SKColor[] colors) : StateSwitcher<SKColor>(color => target.Color = color, colors);
public sealed class StateFontColorSwitcher(Text target, params SKColor[] colors) : StateSwitcher<SKColor>(color => target.Color = color, colors);
public sealed class StateAssetFontSwitcher(Text target, params Weight[] weights) : StateSwitcher<Weight>(weight => target.Weight = weight, weights);
public sealed class StateTextLocalizationSwitcher(Text target, params string[] keys)
    : StateSwitcher<string>(key => target.Content = LocalizeStub.Localize(key), keys);

/// <summary>Works on what the text says at that moment.</summary>
public sealed class StateTextRegisterSwitcher(Text target, params RegisterVariant[] variants)
    : StateSwitcher<RegisterVariant>(variant => target.Content = Write(target.Content, variant), variants)
{
    /// <summary>
    /// Title raises only the first letter of the whole text: "hELLO wORLD" becomes "Hello world".
    /// An empty text falls through to the last arm, because `text[..1]` would throw on it.
    /// </summary>
    private static string Write(string text, RegisterVariant variant) => variant switch
    {
        RegisterVariant.ToUpper => text.ToUpper(CultureInfo.InvariantCulture),
        RegisterVariant.Title when text != "" => text[..1].ToUpper(CultureInfo.InvariantCulture) + text[1..].ToLower(CultureInfo.InvariantCulture),
        _ => text.ToLower(CultureInfo.InvariantCulture),
    };
}

public enum RegisterVariant { Title, ToUpper, ToLower }

public sealed class StateRectTransformSwitcher(Node target, params RectTransformParams[] places) : StateSwitcher<RectTransformParams>(place =>
{
    /// <summary>
    /// Both are read at the moment of the switch, so a part left null keeps what an earlier state
    /// or other code has put there.
    /// </summary>
    var (position, size) = (target.AnchoredPosition, target.SizeDelta);
    target.AnchoredPosition = new Vector2(place.PositionX ?? position.X, place.PositionY ?? position.Y);
    target.SizeDelta = new Vector2(place.Width ?? size.X, place.Height ?? size.Y);
}, places);

/// <summary>A place and a size; what is not given stays as it is.</summary>
public sealed record RectTransformParams(float? PositionX = null, float? PositionY = null, float? Width = null, float? Height = null);

public sealed class StateUIGradientSwitcher(Panel target, params GradientParams[] gradients)
    : StateSwitcher<GradientParams>(gradient => target.Fill = gradient.Over(target.Node.Size), gradients);

/// <summary>`IgnoreRatio`: the angle is meant for a square, and leans with the shape that is stretched out of it.</summary>
public sealed record GradientParams(Fill Fill, bool IgnoreRatio = false)
{
    /// <summary>
    /// Computed for the size at the switch; a later change of size needs the state set again. In a
    /// square the direction stays; at 200 by 100, 45 degrees become Atan2(2, 1), about 63.4.
    /// </summary>
    internal Fill Over(Vector2 size)
    {
        if (!IgnoreRatio) return Fill;
        var (sin, cos) = MathF.SinCos(Fill.Angle * MathF.PI / 180);
        return Fill with { Angle = MathF.Atan2(sin * size.X, cos * size.Y) * 180 / MathF.PI };
    }
}

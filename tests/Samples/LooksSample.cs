/*
 * Binds a lamp, its label, its icons and a button to one StateSwitcherCompound, so that setting
 * look.State changes them together. A toggle sets that state when it is tapped, and the coroutine
 * Play sets it once a second for eight steps. Play also fills the ring along the way. The widgets
 * have to exist before the compound, which takes them in its constructor.
 */
using System.Collections;
using Engine;
using Material.Icons;
using Utils;

namespace Samples;

/// <summary>A lamp that is switched by a number, and a ring that fills up meanwhile.</summary>
public sealed class LooksSample() : GameSample("A part of a view has several looks; one number chooses. Whoever switches it knows nothing of colours.")
{
    /// <summary>
    /// Has to stay even: the last step then leaves the toggle off and the state at 0, which the
    /// closing line relies on when it calls the lamp dark.
    /// </summary>
    private const int Steps = 8;

    protected override void OnCreated()
    {
        var lamp = Kit.Frame(Look.CardFill, Look.CardRadius).Named("Lamp").Square(320);
        lamp.Holding(
            Kit.Picture(out var picture, null, 120).At(0.5f, 0.5f).As(out var bulb),
            Kit.Text(out var label, Look.Heading, "lamp", TextAlign.Center).AtBottom(90),
            Kit.Icon(MaterialIconKind.Flash, 70, Look.DarkText).At(1, 1, right: -50, up: -50).As(out var flash));
        var wish = Kit.Button(out var button, out var word, ButtonStyle.Brand).Wide(260);
        // Where a switcher takes two values, the first belongs to state 0 and the second to state
        // 1, as with "retry" and "ok"; swapping them in one switcher would set it against the
        // others.
        var look = new StateSwitcherCompound(
            new CanvasGroupSwitcher(lamp.Attach(new AlphaGroup()), 0.5f, 1),
            new StateUIGradientSwitcher(lamp.Get<Panel>()!, new(Look.CardFill), new(Look.GoldFill, IgnoreRatio: true)),
            new StateFontColorSwitcher(label, Look.Dim, Look.DarkText),
            new StateTextRegisterSwitcher(label, RegisterVariant.ToLower, RegisterVariant.ToUpper),
            new StateObjectSwitcher(flash, false, true),
            new StateAssetFontSwitcher(label, Weight.Regular, Weight.Bold),
            new StateImageSwitcher(picture, Kit.Sprite(MaterialIconKind.LightbulbOutline), Kit.Sprite(MaterialIconKind.Lightbulb)),
            new StateImageColorSwitcher(picture, Look.Dim, Look.DarkText),
            new StateRectTransformSwitcher(bulb, new(Width: 120, Height: 120), new(Width: 160, Height: 160)),
            new StateButtonInteractableSwitcher(button, false, true),
            new StateTextLocalizationSwitcher(word, "retry", "ok"));
        look.StateChanged += state => Say($"state {state}: the lamp goes {(look.State == 1 ? "on" : "off")}");

        // Only a tap is heard: showing a value changes nothing.
        var toggle = new GameToggle();
        toggle.AddOnValueChange(isOn => look.State = isOn ? 1 : 0);
        var ring = new CircleFill(Kit.Sprite(MaterialIconKind.CircleOutline));
        Stage.Add(Kit.Row(40, Align.Center, lamp, toggle.Node, wish, ring.Node.Square(200), new FpsView().Node).Fills());
        StartTask(Play());

        IEnumerator Play()
        {
            for (var step = 1; step <= Steps; step++)
            {
                yield return Wait.Seconds(1);
                // Odd steps switch on and even ones off. SetValue does not reach the handler
                // above, so the next line has to set look.State itself: step 3 gives 3, step 4
                // gives 0.
                toggle.SetValue(step % 2 == 1);
                look.State = toggle.Value ? step : 0; // beyond the last look is the last look
                // The 100f keeps the division out of whole numbers: step 3 of 8 gives 37.5, not
                // 37.
                ring.SetValue(100f * step / Steps);
            }
            Say($"the ring is full, the {label.Content} dark, and the button says \"{word.Content}\"");
        }
    }
}

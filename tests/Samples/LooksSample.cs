using System.Collections;
using Engine;
using Material.Icons;
using ResourceManager;
using Utils;

namespace Samples;

/// A lamp that is switched by a number, and a ring that fills up meanwhile.
public sealed class LooksSample() : GameSample("A part of a view has several looks; one number chooses. Whoever switches it knows nothing of colours.")
{
    private const int Steps = 8;

    protected override void OnCreated()
    {
        var lamp = Kit.Frame(Look.CardFill, Look.CardRadius).Named("Lamp").Square(360);
        lamp.Holding(
            Kit.Text(out var label, Look.Heading, "lamp", TextAlign.Center).Fills(),
            Kit.Picture(out _, AssetCatalog.Picture("coin"), 90).At(0.5f, 1, up: -60).As(out var shine));
        var look = new StateSwitcherCompound(
            new CanvasGroupSwitcher(lamp.Attach(new AlphaGroup()), 0.5f, 1),
            new StateUIGradientSwitcher(lamp.Get<Panel>()!, Look.CardFill, Look.GoldFill),
            new StateFontColorSwitcher(label, Look.Dim, Look.DarkText),
            new StateTextRegisterSwitcher(label, RegisterVariant.ToLower, RegisterVariant.ToUpper),
            new StateObjectSwitcher(shine, false, true));
        look.StateChanged += state => Say($"state {state}: the {label.Content} is {(look.State == 1 ? "on" : "off")}");

        // Only a tap is heard: showing a value changes nothing.
        var toggle = new GameToggle();
        toggle.AddOnValueChange(isOn => look.State = isOn ? 1 : 0);
        var ring = new CircleFill(Kit.Sprite(MaterialIconKind.CircleOutline));
        Stage.Add(Kit.Row(60, Align.Center, lamp, toggle.Node, ring.Node.Square(260), new FpsView().Node).Fills());
        StartTask(Play());

        IEnumerator Play()
        {
            for (var step = 1; step <= Steps; step++)
            {
                yield return Wait.Seconds(1);
                toggle.SetValue(step % 2 == 1);
                look.State = toggle.Value ? step : 0; // beyond the last look is the last look
                ring.SetValue(100f * step / Steps);
            }
            Say("the ring is full");
        }
    }
}

using App.Core.Items;
using Common.EventManager;
using Engine;
using ResourceManager;

namespace Samples;

/// <summary>A list of vehicles that knows nothing of the catalogue.</summary>
public sealed class GarageSample() : GameSample("A garage shows the car that was chosen. Whoever leaves it is heard.")
{
    protected override void OnCreated()
    {
        EventManagerWithContextClean.Listen<CloseTransportScreenSignal>(this, () => Say("the garage was left"));
        var garage = new TransportItemsWindowView();
        garage.SetTitle("My cars");
        garage.SetCurrencyText("$ 18 420,00");
        garage.SetCurrentItemIcon(null);
        garage.Init(() =>
        {
            EventManagerWithContextClean.Trigger<CloseTransportScreenSignal>();
            garage.Node.Destroy();
        });
        foreach (var car in new[] { "hatchback", "convertible" })
        {
            garage.PanelsParent.Add(Kit.Button(out var choose, ButtonStyle.Plain, car));
            choose.OnClick.ReplaceAll(() => garage.SetCurrentItemIcon(AssetCatalog.Picture(car)));
        }
        Node.Add(garage.Node);
        CallLater(() =>
        {
            garage.SetCurrentItemIcon(AssetCatalog.Picture("convertible"));
            Say("the convertible stands in front");
        }, 1);
        CallLater(() => garage.Node.Find("Header/Button")?.Get<Button>()?.Press(), 3);
    }
}

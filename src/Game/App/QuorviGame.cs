using App.Core.Businesses;
using Common.Platform;

namespace App;

/// <summary>Puts a running game together.</summary>
public static class QuorviGame
{
    /// <summary>The first frame begins the start scene.</summary>
    public static Runtime Start(IHost host)
    {
        var runtime = new Runtime(host);
        ServiceSettings.UseShipped();
        foreach (var scene in (string[])[SceneNames.Start, SceneNames.Core])
            runtime.Scenes.Define(scene, () => SceneContents.Build(scene));
        // The core scene starts as if it could be seen, and hears afterwards what changed meanwhile.
        runtime.Focus.Hold();
        Text.Units.UnionWith(["d", "h", "min", "s", "km", "д", "ч", "мин", "с", "км"]);
        var town = runtime.State<AssetCatalog>().Load<Sprite>("street-town");
        runtime.State<Backdrop>().Picture = new SceneSprite().With(town, Street.TownOn(Canvas.Units.Y));
        runtime.State<Backdrop>().Beside = new TownBeside(town);
        runtime.Scenes.Load(SceneNames.Start);
        return runtime;
    }
}

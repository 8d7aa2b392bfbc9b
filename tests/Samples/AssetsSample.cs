using Core.Awaiters;
using Engine;
using ResourceManager;

namespace Samples;

/// <summary>Stamps that are made from a template and go all at once.</summary>
public sealed class AssetsSample() : Sample("The loader keeps an asset while copies of it live. Copies of one context go together.")
{
    protected override void OnCreated()
    {
        Say($"assets of {VersionHelper.BundleVersion}, {VersionHelper.Environment}");
        var room = Stage.Add(Kit.Row(20).Fills());
        var catalog = new AssetCatalog(new Dictionary<string, Template> { ["stamp"] = new(() => new Stamp()) }, ShippedFiles.Current);
        var loader = new AssetLoader(new CommonDestroyStrategy(), new DefaultUnloadStrategy(), new SimpleContextUnloader(), catalog);
        StartTask(loader.DownloadAll());

        // Asked for now, there in one of the next frames.
        var stamp = new AwaitResource("stamp");
        var all = new ResourcesAwaiter(new Dictionary<string, AwaitResource> { [stamp.Name] = stamp });
        loader.RequestToLoadAddressableAsset<Template>(stamp.Name);
        CallLater(() =>
        {
            stamp.IsLoaded = loader.IsAssetLoad<Template>(stamp.Name);
            Say(all.IsResourcesLoaded() ? "everything is there" : "something is missing");
            for (var i = 0; i < 5; i++) loader.InstantiateSync<Stamp>(stamp.Name, room, i < 2 ? typeof(GlobalResourceContext) : null);
            Say($"{room.Children.Count} stamps");
            StartTask(loader.Instantiate<Stamp>(stamp.Name, _ => Say("and one askew"), new TransformParams(room.WorldPosition with { X = 1250 }, 20, Stage)));
        }, 1);
        CallLater(() =>
        {
            loader.ClearAllObjectsByContext(typeof(SceneResourceContext));
            Say($"with the scene the others have gone: {room.GetAllInChildren<Stamp>(includeInactive: false).Count()} are left");
            loader.ClearAllObjectsByContext(typeof(GlobalResourceContext));
            loader.UnloadUnusedAssets();
            Say($"the template is {(loader.IsAssetLoad<Template>(stamp.Name) ? "still" : "no longer")} kept");
        }, 3);
    }

    private sealed class Stamp : Component
    {
        public Stamp() => Kit.Frame(Look.RedFill, 20).Square(180).Attach(this);
    }
}

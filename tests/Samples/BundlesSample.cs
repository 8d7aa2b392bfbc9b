using Common.AssetBundleService;
using Engine;
using Hivorn;
using Meta.AssetBundles.External;
using ResourceManager;

namespace Samples;

/// <summary>Motorbikes out of a bundle, which goes again when a rule says so.</summary>
public sealed class BundlesSample() : GameSample("A bundle is asked for when it is needed, and calls back when it is there. Rules tell which may go again.")
{
    private const string Bundle = "items_transport_bikes";

    [Inject] private AssetBundleController m_bundles = null!;
    private Node? m_pictures;

    protected override void OnCreated()
    {
        RepeatErrors();
        m_bundles.AddBundleToLoad("balloons", Show);
        m_bundles.AddUnloadStrategy(Bundle, new Always());
        var bar = Stage.Add(new DownloadView());
        bar.Node.AtBottom(60);
        m_bundles.AddBundleToLoad(Bundle, complete =>
        {
            bar.Node.Destroy();
            Show(complete);
        }, progress => bar.ChangeValue(progress.Progress));
        CallLater(() =>
        {
            m_pictures?.Destroy();
            Say($"gone: {string.Join(", ", m_bundles.UnloadBundlesByUsingStrategies())}");
        }, 5);
        CallLater(() => new VersionManifestLoader().ReadShipped()?.PrintAll(), 7);
    }

    private void Show(BundleComplete complete)
    {
        Say(complete.Result ? $"{complete.BundleName} is there" : $"{complete.BundleName} did not come");
        if (complete.Bundle?.LoadAsset<SpriteAtlas>($"atlas_{Bundle}") is not { } atlas) return;
        Say($"it holds {atlas.Count} pictures");
        m_pictures = Stage.Add(Kit.Row(20, [.. atlas.Sprites.Take(4).Select(sprite => Kit.Picture(sprite, 310))]).Fills());
    }

    private sealed class Always : IUnloadOperation
    {
        public bool Check() => true;
    }
}

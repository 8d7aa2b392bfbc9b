using System.Collections;
using System.Numerics;

namespace ResourceManager;

/// <summary>Where a copy is placed: a position in the world, a rotation in degrees, and what it hangs under.</summary>
public readonly record struct TransformParams(Vector2 Position, float Rotation = 0, Node? Parent = null);

/// <summary>The asset loader for code that waits. Every asset is on this computer, so all of it ends within the call.</summary>
public static class WaitingAssetLoader
{
    public static Task<T?> LoadAsync<T>(this AssetLoader loader, StringKeyEvaluator key) where T : class => Task.FromResult(loader.LoadSync<T>(key).Object);

    public static IEnumerator Load<T>(this AssetLoader loader, StringKeyEvaluator key, Action<T?> onComplete) where T : class
    {
        onComplete(loader.LoadSync<T>(key).Object);
        yield break;
    }

    public static T? InstantiateSync<T>(this AssetLoader loader, StringKeyEvaluator key, TransformParams place, Type? context = null) where T : Component
    {
        var component = loader.InstantiateSync<T>(key, place.Parent, context);
        if (component == null) return null;
        component.Node.WorldPosition = place.Position;
        component.Node.Rotation = place.Rotation;
        return component;
    }

    public static Task<T?> InstantiateAsync<T>(this AssetLoader loader, StringKeyEvaluator key, TransformParams place, Type? context = null)
        where T : Component => Task.FromResult(loader.InstantiateSync<T>(key, place, context));

    public static IEnumerator Instantiate<T>(
        this AssetLoader loader, StringKeyEvaluator key, Action<T> onComplete, TransformParams place, Type? context = null) where T : Component
    {
        if (loader.InstantiateSync<T>(key, place, context) is { } component) onComplete(component);
        yield break;
    }

    // ---- what has to be downloaded first: nothing, for downloads come in bundles

    public static Task<bool> NeedToPreloadAsync(this AssetLoader _, StringKeyEvaluator key) => Task.FromResult(false);
    public static Task<bool> PreloadAsync(this AssetLoader _, StringKeyEvaluator key) => Task.FromResult(true);

    public static IEnumerator NeedToPreload(this AssetLoader loader, StringKeyEvaluator key, Action<StringKeyEvaluator, bool> onCompleteOperation)
    {
        onCompleteOperation(key, loader.NeedToPreloadAsync(key).Result);
        yield break;
    }

    public static IEnumerator Preload(this AssetLoader loader, StringKeyEvaluator key, Action<bool, StringKeyEvaluator> onComplete)
    {
        onComplete(loader.PreloadAsync(key).Result, key);
        yield break;
    }
}

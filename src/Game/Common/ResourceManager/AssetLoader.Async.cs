using System.Collections;
using System.Numerics;

namespace ResourceManager;

/// <summary>Where a copy is placed: a position in the world, a rotation in degrees, and what it hangs under.</summary>
public readonly record struct TransformParams(Vector2 Position, float Rotation = 0, Node? Parent = null);

/// <summary>For code that waits. Every asset is on this computer, so all of it ends within the call.</summary>
public sealed partial class AssetLoader
{
    public Task<T?> LoadAsync<T>(StringKeyEvaluator key) where T : class => Task.FromResult(LoadSync<T>(key).Object);

    public IEnumerator Load<T>(StringKeyEvaluator key, Action<T?> onComplete) where T : class
    {
        onComplete(LoadSync<T>(key).Object);
        yield break;
    }

    public T? InstantiateSync<T>(StringKeyEvaluator key, TransformParams place, Type? context = null) where T : Component
    {
        var component = InstantiateSync<T>(key, place.Parent, context);
        if (component == null) return null;
        component.Node.WorldPosition = place.Position;
        component.Node.Rotation = place.Rotation;
        return component;
    }

    public Task<T?> InstantiateAsync<T>(StringKeyEvaluator key, TransformParams place, Type? context = null) where T : Component =>
        Task.FromResult(InstantiateSync<T>(key, place, context));

    public IEnumerator Instantiate<T>(StringKeyEvaluator key, Action<T> onComplete, TransformParams place, Type? context = null) where T : Component
    {
        if (InstantiateSync<T>(key, place, context) is { } component) onComplete(component);
        yield break;
    }

    /// <summary>Whether something has to be downloaded first. Downloads come in bundles, never through the loader.</summary>
    public Task<bool> NeedToPreloadAsync(StringKeyEvaluator key) => Task.FromResult(false);
    public Task<bool> PreloadAsync(StringKeyEvaluator key, Action<float>? onProgress = null) => Task.FromResult(true);
}

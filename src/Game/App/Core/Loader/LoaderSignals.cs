namespace App.Core.Loader;

/// A fade of the loading overlay, and what follows it.
public sealed record CoreLoaderConfig(float Time, Action? OnCompleteAction = null);
public sealed class ShowCoreLoaderSignal : ISignal<CoreLoaderConfig>;
public sealed class HideCoreLoaderSignal : ISignal<CoreLoaderConfig>;

public static class LoaderConstants
{
    /// Seconds: into the overlay before the scene is loaded again, and out of it when the game is ready.
    public const float ShowDelay = 0.7f, HideDelay = 0.4f;
}

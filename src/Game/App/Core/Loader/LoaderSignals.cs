namespace App.Core.Loader;

/// <summary>A fade of the loading overlay, and what follows it.</summary>
public sealed record CoreLoaderConfig(float Time, Action? OnCompleteAction = null);
public sealed class ShowCoreLoaderSignal : ISignal<CoreLoaderConfig>;
public sealed class HideCoreLoaderSignal : ISignal<CoreLoaderConfig>;

public static class LoaderConstants
{
    /// <summary>Seconds: into the overlay before the scene is loaded again, and out of it when the game is ready.</summary>
    public const float ShowDelay = 0.7f, HideDelay = 0.4f;
}

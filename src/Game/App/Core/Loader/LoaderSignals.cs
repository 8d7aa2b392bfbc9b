namespace App.Core.Loader;

/// A fade of the loading overlay, and what follows it.
public sealed record CoreLoaderConfig(float Time, Action? OnCompleteAction = null);

/// [CoreLoaderConfig]
public sealed class ShowCoreLoaderSignal : TemplateEvents.ISignal<global::App.Core.Loader.CoreLoaderConfig>;
/// [CoreLoaderConfig]
public sealed class HideCoreLoaderSignal : TemplateEvents.ISignal<global::App.Core.Loader.CoreLoaderConfig>;

public static class LoaderConstants
{
    /// Seconds: into the overlay before the scene is loaded again, and out of it when the game is ready.
    public const float ShowDelay = 0.7f, HideDelay = 0.4f;
}

namespace App.Core.Windows;

/// A context names the windows that are dropped together.
public interface IWindowContext;

/// Windows that end with the current scene.
public sealed class SceneWindowContext : IWindowContext;

/// Windows that stay through scene changes.
public sealed class GlobalWindowContext : IWindowContext;

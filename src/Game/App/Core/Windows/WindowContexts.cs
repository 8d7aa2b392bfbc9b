namespace App.Core.Windows;

/// <summary>A context names the windows that are dropped together.</summary>
public interface IWindowContext;

/// <summary>Windows that end with the current scene.</summary>
public sealed class SceneWindowContext : IWindowContext;

/// <summary>Windows that stay through scene changes.</summary>
public sealed class GlobalWindowContext : IWindowContext;

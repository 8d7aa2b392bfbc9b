namespace ResourceManager;

/// <summary>Names a group of copies that go together.</summary>
public interface IResourceContext;

public sealed class GlobalResourceContext : IResourceContext;

/// <summary>Everything that ends with its scene.</summary>
public sealed class SceneResourceContext : IResourceContext;

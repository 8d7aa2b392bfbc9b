namespace ResourceManager;

/// Names a group of copies that go together.
public interface IResourceContext;

public sealed class GlobalResourceContext : IResourceContext;

/// Everything that ends with its scene.
public sealed class SceneResourceContext : IResourceContext;

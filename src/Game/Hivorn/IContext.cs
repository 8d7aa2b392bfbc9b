namespace Hivorn;

/// How long a bean lives.
public interface IContext;

/// For the whole run.
public sealed class GlobalContext : IContext;

/// Until the next change of the scene.
public sealed class SceneContext : IContext;

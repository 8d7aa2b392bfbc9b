namespace Hivorn;

/// <summary>How long a bean lives.</summary>
public interface IContext;

/// <summary>Beans that live for the whole run.</summary>
public sealed class GlobalContext : IContext;

/// <summary>Beans that live until the next change of the scene.</summary>
public sealed class SceneContext : IContext;

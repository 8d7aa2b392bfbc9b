namespace Hivorn;

/// <summary>How long a bean lives.</summary>
public interface IContext;

/// <summary>For the whole run.</summary>
public sealed class GlobalContext : IContext;

/// <summary>Until the next change of the scene.</summary>
public sealed class SceneContext : IContext;

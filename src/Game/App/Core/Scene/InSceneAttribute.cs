namespace Core.Scene;

/// <summary>
/// Puts a component that takes no part in the staged start-up into a scene.
/// Controllers need none: they are in the scenes whose stages their classes name.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class InSceneAttribute(string scene) : Attribute
{
    public string Scene { get; } = scene;
}

/// <summary>No scene holds it: a developer's sample, or a piece that the game does not use now.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UnplacedAttribute : Attribute;
